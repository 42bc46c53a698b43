#include "Galaxies.h"

#include <algorithm>
#include <iterator>

#include "engine/core/Clock.h"

namespace {

constexpr std::int64_t hour = 3600, mostSeconds = 8 * hour;  // of which it keeps the yield
constexpr int costs[] = {2000, 10000, 30000, 80000, 0};      // of an upgrade, by level

}  // namespace

Galaxies::Galaxies()
    : all{{1, 5, 100}, {2, 2, 360}, {3, 4, 6, 2}, {4, 3, 1, 1}, {5, 1, 1, 3}} {}  // as the content has them

Galaxy* Galaxies::find(int id) {
	const auto found = std::ranges::find(all, id, &Galaxy::id);
	return found == all.end() ? nullptr : &*found;
}

int Galaxies::heldBy(int unionId) const { return static_cast<int>(std::ranges::count(all, unionId, &Galaxy::holder)); }

Galaxy* Galaxies::weakestOf(int holder) {
	Galaxy* weakest = nullptr;
	for (Galaxy& galaxy : all)
		if (galaxy.holder == holder && (!weakest || galaxy.durability < weakest->durability)) weakest = &galaxy;
	return weakest;
}

void Galaxies::free(int unionId) {
	for (Galaxy& galaxy : all)
		if (galaxy.holder == unionId) galaxy.holder = 0;
}

int Galaxy::costOfUpgrade() const { return costs[level - 1]; }

void Galaxy::mend() {
	level = std::clamp<int>(level, 1, std::size(costs));
	Galaxies fresh;
	if (const Galaxy* same = fresh.find(id)) perHour = same->perHour;
}

// Each further level brings half as much again; more than 8 hours' worth doesn't fit.
int Galaxy::yield() const {
	const std::int64_t seconds = std::clamp<std::int64_t>(eng::wallSeconds() - collected, 0, mostSeconds);
	return static_cast<int>(seconds * perHour * (level + 1) / 2 / hour);
}

// A part of a diamond, or of whatever it yields, stays there until it is a whole one.
int Galaxy::collect() {
	const int taken = yield();
	if (taken == 0) return 0;
	collected = std::max(collected, eng::wallSeconds() - mostSeconds) + taken * 2 * hour / (perHour * (level + 1));
	return taken;
}
