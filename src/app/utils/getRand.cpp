/*
 * Draws whole numbers from two separate generators, one kept here and one of the engine's.
 */
#include "app/utils/getRand.h"

#include <cstdint>
#include <optional>

#include "engine/Engine.h"

int getRand(int n, bool reseed) {
	static std::optional<std::uint32_t> state;
	if (!state || reseed) state = static_cast<std::uint32_t>(wallSeconds());
	state = *state * 134775813u + 1;
	// The state divided by 2 to the 32nd stays below 1, so n itself never comes out.
	return static_cast<int>(*state / 4294967296.0 * n);
}

int getRandRge(int low, int high) { return high <= low ? 0 : low + getRand(high - low); }

int getRangRandom(int low, int high) { return high < low ? 0 : low + nextRandom() % (high - low + 1); }
