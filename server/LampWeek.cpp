#include "LampWeek.h"

#include <algorithm>
#include <iterator>

#include "Mailbox.h"
#include "People.h"
#include "Tries.h"

namespace {

constexpr int sunday = 6;

int idNow() {
	constexpr std::int64_t first = 2818;  // the week of 1 January 2024
	return static_cast<int>(thisWeek() - first) + 1;
}

int diamondsFor(int place) {
	constexpr int first[] = {50, 40, 30}, toTenth = 20, others = 10;
	return place <= std::ssize(first) ? first[place - 1] : place <= 10 ? toTenth : others;
}

}  // namespace

bool LampWeek::running() { return weekday() != sunday; }

// They come to 100 to 900 until Saturday, the strongest to the most.
int LampWeek::pointsOf(const Person& person) const {
	const int strength = static_cast<int>(&person - people.data());
	const int whole = 100 + 800 * strength / static_cast<int>(people.size() - 1);
	const int days = id == idNow() ? std::min(weekday() + 1, sunday) : sunday;
	return whole * days / sunday;
}

int LampWeek::place() const {
	return 1 + static_cast<int>(
	               std::ranges::count_if(people, [this](const Person& other) { return pointsOf(other) > points; }));
}

void LampWeek::beginDay(Mailbox& mails) {
	constexpr int thanks = 108003, diamonds = 1;
	if (id == 0) id = idNow();
	const bool isOver = id != idNow() || !running();
	if (isOver && !rankPaid && points > 0) mails.reward(thanks, {diamonds, 0, diamondsFor(place()), 0});
	rankPaid |= isOver;
	if (id != idNow()) *this = {idNow()};
}

bool LampWeek::collect(Deed deed, int times) {
	const int worth = deed == StageWon ? 10 : deed == RaidWon ? 5 : deed == EndlessStage ? 1 : 0;
	if (!worth || !running()) return false;
	points += worth * times;
	return true;
}
