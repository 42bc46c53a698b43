// The weeks of the endless mode. When one has ended, who has flown in it gets gold for the place of his best run.
#pragma once

#include <cstdint>

#include "Keeps.h"

struct Person;
struct Player;

struct EndlessWeek {
	std::int64_t number = 0;       // as thisWeek() counts; 0: he hasn't played yet
	int best = 0, bestBefore = 0;  // the player's, in this week and in the last one; 0: he hasn't flown
	KEEPS(number, best, bestBefore);
};

void beginEndlessWeek(Player&);                    // does so if there is a new one
int bestOfLastWeek(const Player&, const Person&);  // what one of the others has come to
