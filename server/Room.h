// A room of the endless mode, with others who fly at the same time: they come, score, cast skills and leave.
#pragma once

#include <cstdint>
#include <vector>

#include "Keeps.h"
#include "net/messages/RoomRecords.h"

struct Client;
struct Person;
struct Player;

class Room {
public:
	void order(int mates) { _ordered = mates; }  // for the next run
	void open(Client&);                          // the player's run begins
	void hearScore(Client&, int points);
	void hearLastScore(int points) { _points = points; }  // as the run ends
	void pass(Client&, bool lively);  // as time goes by; where it is lively, others come by themselves
	void mend();

private:
	struct Score {
		const Person* mate;
		int points;
	};
	std::int64_t secondOf(int event) const;
	int pointsOf(const Player&, int mate, std::int64_t second) const;
	// Those who have more points than the player, the best last.
	std::vector<Score> ahead(const Player&, std::int64_t second) const;

	void sendRank(Client&);
	void raise(Client&, MSG_SYNC_Room_Reward::Kind, const char* name = "");
	void happen(Client&, int event);
	void close(Client&);
	void leave(Client&);

	int _ordered = 0, _mates = 0;  // who are in it; 0: there is no room
	int _best = 2;  // the best of them, by his number among the people; the next weaker ones are with him
	std::int64_t _opened = 0, _now = 0;
	int _points = 0, _reward = 0;
	int _next = 0;  // what happens next
	bool _lively = false;
	std::int64_t _told = 0;  // when the game heard the ranking last

public:
	KEEPS_BUT((_lively, _told), _ordered, _mates, _best, _opened, _now, _points, _reward, _next);
};
