// The pirates who come for a player's city: how many hit points their boss has left, and until when they stay.
#pragma once

#include <string>
#include <vector>

#include "Keeps.h"
#include "net/messages/BossRecords.h"
#include "net/messages/CityRecords.h"

struct Pirates {
	int raid = 0;   // no number comes twice; 0: there is none
	int robot = 0;  // as the content describes them
	int hp = 0, maxHp = 0;
	std::int64_t leaveAt = 0;
	std::vector<PirateBattleDetailInfo> helpers;  // who have flown against them
	KEEPS(raid, robot, hp, maxHp, leaveAt, helpers);

	void come(int city);                                         // as strong as its level deserves
	void attacked(const std::string& by, int head, int damage);  // per cent of all their hit points
	void go() { maxHp = 0; }
	bool here() const { return maxHp > 0; }
	Boss boss() const;
	void mend();
	MSG_RESP_PIRATE news(std::uint32_t state) const;  // 10872; a PirateState
};
