// The galaxies that unions fight over: who holds them, how whole they are, and what they yield to their holder's members.
#pragma once

#include <cstdint>
#include <map>
#include <vector>

#include "Keeps.h"

struct Galaxy {
	int id;
	int resource;    // that it yields: 1 diamonds, 2 gold, 3 action points, 4 honour, 5 energy
	int perHour;     // at level 1
	int holder = 0;  // a union; 0: none
	int level = 1;
	int durability = 1000;
	std::int64_t collected = 0;  // what it has yielded since then still waits
	KEEPS_BUT((perHour), id, resource, holder, level, durability, collected);

	int endurance() const { return 500 + 500 * level; }  // its durability when it is whole
	int costOfUpgrade() const;                           // 0: it has its highest level
	int yield() const;                                   // that waits
	int collect();                                       // takes it
	void mend();
};

struct Galaxies {
	Galaxies();
	Galaxy* find(int id);  // null: there is none
	int heldBy(int unionId) const;
	Galaxy* weakestOf(int holder);  // 0: of the free ones; null: there is none
	void free(int unionId);         // all that it holds

	std::vector<Galaxy> all;
	std::map<int, int> targets;  // that unions have marked for their members, by union
	// How often each union has attacked in its war with the player's; below 0 somebody has yet to speak of that war.
	std::map<int, int> strikes;
	static constexpr int toAnnounce = -2, toBegin = -1;
	KEEPS(all, targets, strikes);
};
