// A player's planets: the bosses that guard them, what they produce while he is away, and the chips that wait there.
#pragma once

#include <array>
#include <cstdint>
#include <vector>

#include "Keeps.h"
#include "net/messages/BossRecords.h"

struct Player;

class Planets {
public:
	MSG_RESP_BOSSBUILD_LIST list(const Player&);   // 10703, without the engineers
	const Boss* guard(const Player&, int planet);  // null: nobody guards it
	// The energy of a planet, or of all with 0. What the player has no room for stays there.
	int gather(const Player&, int planet);
	void mend(const Player&);  // only his bosses are guards

	std::vector<int> chips;  // item types of those that raids have left there

private:
	struct Planet {
		int bossType = 0;        // 0: nobody guards it
		std::int64_t since = 0;  // when production began; 0: the planet is locked
		KEEPS(bossType, since);
	};
	void settle(const Player&);
	static std::int64_t secondsOf(const Planet&);

	std::array<Planet, 5> _planets;

public:
	KEEPS(chips, _planets);
};
