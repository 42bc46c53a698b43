// What everybody hears of in the system's channel, once it has happened: whom a player has met, what he has found and beaten,
// who holds a galaxy, and who leads the ranking. It looks at how things are, so whoever changes them needn't tell.
#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "Keeps.h"

struct Client;

class Feats {
public:
	struct Notice {
		int kind;          // of a line of the chat
		std::string text;  // who, and what; the game makes a sentence of it
	};
	std::vector<Notice> news(const Client&);  // since the last call; the first one only looks around

private:
	std::map<int, std::set<int>> _known;  // by kind

public:
	KEEPS(_known);
};
