#include "pack.h"

std::vector<Caption> packLayouts(const Path&, const Path&) { return {}; }
