// A player's friends at the stand-in: who they are, who asks, and what went to and fro today.
#pragma once

#include <cstdint>
#include <set>
#include <vector>

#include "Keeps.h"

class Mailbox;
struct Person;

struct Friends {
	int places = 30;
	std::vector<std::uint32_t> ids{101, 102};  // in the order in which they came
	std::vector<std::uint32_t> requests{107};
	std::set<std::uint32_t> given;  // who has got the player's gift today
	std::set<std::uint32_t> gave;   // whose gift the player has got today
	bool helped = false;            // today somebody has flown with the player's plane
	std::size_t suggested = 0;      // so many others were shown to him
	KEEPS(places, ids, requests, given, gave, helped, suggested);

	void mend();
	bool knows(std::uint32_t id) const;
	// Each answers with 0 or the string of why not.
	std::uint32_t ask(std::uint32_t id);  // who is asked says yes
	std::uint32_t accept(std::uint32_t id);
	std::uint32_t refuse(std::uint32_t id);
	std::uint32_t give(std::uint32_t id);
	std::uint32_t remove(std::uint32_t id);

	void fill(int count);  // so many, whoever they are; nobody who asks is among them
	void beginDay();
	// What the next friend does by himself today, and for whose plane he pays. False: all have done theirs.
	bool nextMail(Mailbox&, int force);
};
