#include "EndlessWeek.h"

#include <algorithm>
#include <utility>

#include "People.h"
#include "Player.h"
#include "Tries.h"

namespace {

int goldFor(int place) {
	constexpr int first[] = {5000, 4000, 3000}, toTenth = 2000, others = 1000;
	return place <= std::ssize(first) ? first[place - 1] : place <= 10 ? toTenth : others;
}

}  // namespace

// Nobody flies his very best in a week like any other.
int bestOfLastWeek(const Player& player, const Person& person) {
	return player.bestScoreOf(person, weekday()) / 100 * 90;
}

// A week in which the player didn't fly brings no place. Gold that still waits for him isn't lost.
void beginEndlessWeek(Player& player) {
	EndlessWeek& week = player.endlessWeek;
	const std::int64_t before = std::exchange(week.number, thisWeek());
	if (before == 0 || before == week.number) return;
	const int best = std::exchange(week.best, 0);
	if (best || !player.weekGold) week.bestBefore = best;
	if (!best || before > week.number) return;  // the clock was set back
	const auto better = [&](const Person& other) { return bestOfLastWeek(player, other) > best; };
	player.weekPlace = 1 + static_cast<int>(std::ranges::count_if(people, better));
	player.weekGold += goldFor(player.weekPlace);
}
