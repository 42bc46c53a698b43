// The 48-bit random generator that some platforms call srand48 and lrand48: here the same everywhere.
#pragma once

#include <cstdint>

namespace eng {

void seedRandom(std::uint32_t seed);
std::int32_t nextRandom();  // 0 .. 2^31 - 1

}  // namespace eng
