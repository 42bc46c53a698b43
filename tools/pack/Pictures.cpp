#include "pack.h"

void packPictures(const Path&, const Path&) {}
