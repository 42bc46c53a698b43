#include "pack.h"

void packTables(const Path&, const std::vector<Caption>&, const Path&) {}
