#include "Tries.h"

#include "engine/core/Clock.h"

// Days begin at midnight where the players are.
void Tries::forgetYesterday() {
	constexpr std::int64_t hour = 3600, hoursAhead = 8;
	const std::int64_t today = (eng::wallSeconds() + hoursAhead * hour) / (24 * hour);
	if (today == _day) return;
	_day = today;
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
