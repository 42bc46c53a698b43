/*
 * Counts days by a clock eight hours ahead of UTC, and the tries used and bought on one of them;
 * take, bought and buy first drop the counts of another day.
 */
#include "Tries.h"

#include "engine/core/Clock.h"

namespace {

std::int64_t daysAhead = 0;
constexpr int daysOfWeek = 7, weekBegan = 3;  // the first day of 1970 was a Thursday

}  // namespace

std::int64_t dayOf(std::int64_t seconds) {
	constexpr std::int64_t hour = 3600, hoursAhead = 8;
	return (seconds + hoursAhead * hour) / (24 * hour) + daysAhead;
}

std::int64_t today() { return dayOf(eng::wallSeconds()); }

// Day 4 of 1970, a Monday, gives 7: week 1, weekday 0.
std::int64_t thisWeek() { return (today() + weekBegan) / daysOfWeek; }

int weekday() { return static_cast<int>((today() + weekBegan) % daysOfWeek); }

void tomorrow() { ++daysAhead; }

void Tries::forgetYesterday() {
	if (_day == today()) return;
	_day = today();
	_used = _bought = 0;
}

bool Tries::take() {
	forgetYesterday();
	if (_used >= _free + _bought) return false;
	++_used;
	return true;
}

int Tries::bought() {
	forgetYesterday();
	return _bought;
}

void Tries::buy() {
	forgetYesterday();
	++_bought;
}
