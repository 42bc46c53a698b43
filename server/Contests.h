// Raids of their own kinds: challenges for a place in the world ranking, and attacks on galaxies.
#pragma once

#include "People.h"

struct Client;

struct Contest {
	std::uint32_t refusal = 0;      // 0: it begins
	int bought = 0;                 // more tries, today
	const Person* enemy = nullptr;  // who defends; null: nobody but the boss
	Person::Unit boss{};
};

// Against a player, or for a galaxy. What begins costs one of today's tries.
Contest beginContest(Client&, int raidKind, int target);
void endContest(Client&, int raidKind, int target, bool won);  // once for each that has begun
