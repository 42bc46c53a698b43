#include "pack.h"

void packTexts(const Path&, const Path&) {}
