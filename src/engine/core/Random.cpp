#include "engine/core/Random.h"

namespace eng {
namespace {

constexpr std::uint64_t mask = (1ULL << 48) - 1;
std::uint64_t state = 0x330E;

}  // namespace

void seedRandom(std::uint32_t seed) { state = (static_cast<std::uint64_t>(seed) << 16) + 0x330E; }

std::int32_t nextRandom() {
	state = (state * 0x5DEECE66D + 0xB) & mask;
	return static_cast<std::int32_t>(state >> 17);
}

}  // namespace eng
