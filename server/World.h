// All that the stand-in server remembers, and its file: who plays again is the one that he was.
#pragma once

#include <cstdint>
#include <map>
#include <string>

#include "Keeps.h"
#include "Player.h"
#include "Room.h"
#include "Unions.h"

struct World {
	Player player = nova();  // who plays now
	Room room;
	Unions unions;
	std::map<std::int64_t, Player> others;  // who have played before, by account
	KEEPS(player, room, unions, others);
};

std::string textOf(World&);
// What the text doesn't know stays as it is. False, and no change: it is no such text.
bool recall(World&, const std::string& text);

// The program has one file for it. What can't be read of it stays as it is in a new world, and the old file is put aside.
// If the file isn't ours, it is only read.
void openWorld(World&, const std::string& file, bool isOurs = true);
void keepWorld(World&);  // writes it if it has changed
