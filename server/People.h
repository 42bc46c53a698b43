// The other players, whom the stand-in server plays.
#pragma once

#include <cstdint>
#include <vector>

#include "net/messages/Props.h"

struct Person {
	std::uint32_t id;  // also his account number
	const char* name;
	std::uint8_t head;
	int force;
	int series, tier;  // of his plane
	int levels[4];     // of its fighter, turrets, armour and wingmen
	int vip = 0;

	int bestScore() const { return 10 * force; }  // in the endless mode
	std::vector<Props> plane() const;             // its four parts, in plane group 1
};
extern const std::vector<Person> people;  // the weakest first

const Person* findPerson(std::uint32_t id);  // null when there is none
