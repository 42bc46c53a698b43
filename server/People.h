// The other players, whom the stand-in server plays.
#pragma once

#include <cstdint>
#include <vector>

#include "net/messages/Props.h"

struct Person {
	struct Unit {
		std::uint32_t id;
		int level;
	};

	std::uint32_t id;  // also his account number
	const char* name;
	std::uint8_t head;
	int force;         // at first; see Player::forceOf
	int series, tier;  // of his plane
	int levels[4];     // of its fighter, turrets, armour and wingmen
	int vip = 0;
	int stage = 0;                             // the last one of the campaign that he has passed, by section id
	int parts = 4;                             // that he flies: every four fill a plane group
	std::vector<Unit> gods = {}, bosses = {};  // the gods by their plane groups; the first boss guards his planet

	int loot() const { return force / 10; }                   // energy: a raid on him brings it, his own takes no more
	std::vector<Props> plane(std::uint32_t group = 1) const;  // the first one is his best
};
extern const std::vector<Person> people;     // the weakest first
extern const std::vector<Person> strangers;  // who only fill lists; they fly what the others fly

const Person* findPerson(std::uint32_t id);  // of both; null when there is none
