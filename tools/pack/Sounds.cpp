#include "pack.h"

void packSounds(const Path&, const Path&) {}
