// The home city: its buildings, what can be asked for them, and the pirates who raid it.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

// Levels are as built; "now" is what damage has left of them. Seconds of a repair: 0 when none runs.
struct MSG_RESP_CITYINFO : Message<MSG_RESP_CITYINFO, 10309> {
	std::uint8_t levelBefore, levelShown;  // the second one is higher: the city has just risen to it
	std::uint8_t hall, hallNow;            // the hall's is the level of the whole city
	std::uint8_t armory, armoryNow, temple, alliance, star, starNow;
	std::uint32_t hallRepair, hallCost, armoryRepair, armoryCost;  // seconds left, energy
	std::uint32_t starBoss;  // guards the planet base, and is what a repair is for
	std::uint32_t income;    // gold
	std::uint32_t starRepair;
	std::uint8_t news;  // bit 0: talents have just opened
	std::uint8_t gap[7];
};
static_assert(sizeof(MSG_RESP_CITYINFO) == 58);

// Who helps against the pirates.
struct PirateBattleDetailInfo {
	std::uint32_t gap;
	std::uint32_t head;
	char name[32];
	std::uint8_t flights;
	std::uint8_t gap2[3];
	std::uint32_t damage;  // that he has done, per cent
};
static_assert(sizeof(PirateBattleDetailInfo) == 48);

struct MSG_RESP_PIRATE : Message<MSG_RESP_PIRATE, 10872> {
	std::uint32_t raid, robot;
	std::uint32_t seconds;  // until they leave
	std::uint32_t hp, maxHp;
	std::uint32_t state;  // a PirateState
	std::uint32_t count;
	PirateBattleDetailInfo helpers[127];
};
static_assert(sizeof(MSG_RESP_PIRATE) == 40 + 127 * 48);

struct RaiseBoss : Message<RaiseBoss, 10708> {
	explicit RaiseBoss(std::uint32_t boss) : boss(boss) {}
	std::uint32_t boss;
};
static_assert(sizeof(RaiseBoss) == 16);

#pragma pack(pop)
