#include "pack.h"

void packSkeletons(const Path&, const Path&) {}
