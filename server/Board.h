// The board game of a player against three others: where everybody is, what is built, and what a roll of the dice brings.
// What happens is told as events, which the game plays one after another.
#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "Keeps.h"
#include "net/messages/BoardRecords.h"

struct Client;

class Board {
public:
	void enter(Client&);
	void roll(Client&);  // the player does, and then each of the others
	void buyRoll(Client&);
	int bought() const { return _bought; }  // rolls, today
	void beginDay();                        // on Mondays with an empty board
	void tellValues(Client&);               // rolls left, and defence
	void pass(Client&);                     // as time goes by
	void mend();

private:
	static constexpr int wholeDefence = 5;  // and the attack: what the city's buildings have as levels
	struct Plane {
		int at = 0;  // cells from its start
		int defence = wholeDefence;
		KEEPS(at, defence);
	};
	struct Place {
		int owner = 0, level = 0;
		KEEPS(owner, level);
	};

	int throwDice();
	void fly(Client&, int colour, int steps);
	void push(Client&, int colour);  // away those who are where it has landed
	void visitPlace(Client&, int colour);
	void find(Client&, bool roundDone);  // what the player gets where he has landed
	void goHome(Client&, int colour);
	void setDefence(Client&, int colour, int defence);
	void tell(const Client&, int colour, int kind, int mark, const std::vector<LudoCell>&);
	void tellRolls(const Client&);
	void tellNow(Client&);  // all that waits for the dice

	std::array<Plane, 4> _planes;   // by colour: the player's, then the others'
	std::array<Place, 16> _places;  // that can be built on, in the order of the road
	int _bought = 0;
	std::uint32_t _luck = 1;
	std::int32_t _index = 0, _condition = 0;  // of the last event; of the next one
	std::int32_t _turnEnd = 0;                // the event that ended the last turn
	std::int64_t _week = 0;

	std::vector<std::string> _news;  // messages
	std::int64_t _newsAt = 0;        // when they go out, by the steady clock

public:
	KEEPS_BUT((_news, _newsAt), _planes, _places, _bought, _luck, _index, _condition, _turnEnd, _week);
};
