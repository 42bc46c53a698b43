// What a player may do a few times a day, and then for diamonds.
#pragma once

#include <cstdint>

#include "Keeps.h"

std::int64_t dayOf(std::int64_t seconds);  // a number; days begin at midnight where the players are
std::int64_t today();
std::int64_t thisWeek();  // likewise; weeks begin on Monday
int weekday();            // 0: Monday
void tomorrow();          // the next day begins now

class Tries {
public:
	explicit Tries(int free) : _free(free) {}

	bool take();   // one of today's; false: none are left
	int bought();  // today
	void buy();

private:
	void forgetYesterday();

	int _free;
	int _used = 0, _bought = 0;
	std::int64_t _day = 0;

public:
	KEEPS_BUT((_free), _used, _bought, _day);
};
