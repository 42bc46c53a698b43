// A room of the endless mode, with others who fly at the same time: they come, score, cast skills and leave.
#pragma once

#include <cstdint>

#include "Keeps.h"

struct Client;

class Room {
public:
	void order(int mates) { _ordered = mates; }  // for the next run
	void open(Client&);                          // the player's run begins
	void hearScore(Client&, int points);
	void pass(Client&);  // as time goes by
	void mend();

private:
	int placeAt(std::int64_t second) const;
	void sendRank(Client&);

	int _ordered = 0, _mates = 0;  // who are in it; 0: there is no room
	std::int64_t _opened = 0, _now = 0;
	int _points = 0, _reward = 0;
	std::size_t _next = 0;  // what happens next

public:
	KEEPS(_ordered, _mates, _opened, _now, _points, _reward, _next);
};
