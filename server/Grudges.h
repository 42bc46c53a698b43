// Other players who raid the player: whom he has beaten strikes back once.
#pragma once

#include <cstdint>
#include <map>

#include "Keeps.h"
#include "net/messages/BossRecords.h"
#include "net/messages/MailRecords.h"

struct Person;
struct Player;

class Grudges {
public:
	void bear(std::uint32_t person);  // the player has beaten him
	const Person* due();              // who comes now, and then forgets it; null: nobody does

private:
	std::map<std::uint32_t, std::int64_t> _when;  // he comes, by his id

public:
	KEEPS(_when);
};

// He takes energy and leaves damage, or loses against the player's strongest boss. The player gets a report.
void raidPlayer(Player&, const Person&);
// The player has done this about his reports of that enemy.
void noteAnswer(Player&, std::uint32_t enemy, EmailContent::Flags);
int mightOf(const Boss&);     // what damage has left of it
int repairCost(const Boss&);  // energy
// Damaged bosses repair themselves; true when one has become whole, which the game can't know by itself.
bool repairBosses(Player&, int seconds);
