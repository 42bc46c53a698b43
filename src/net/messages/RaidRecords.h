// Raids on other players' planets: joining one, its battle, what is reported of it, and its end.
#pragma once

#include "net/messages/BossRecords.h"
#include "net/messages/Props.h"

#pragma pack(push, 1)

// Kind: a RaidKind. The target is a player, a galaxy or the pirates' raid; 0 lets the server choose.
struct MSG_REQ_JOIN_PVP : Message<MSG_REQ_JOIN_PVP, 10420> {
	MSG_REQ_JOIN_PVP(int kind, std::int32_t target) : kind(static_cast<std::uint8_t>(kind)), target(target) {}
	std::uint8_t kind;
	std::int32_t target;
	std::uint8_t gap = 0;
};
static_assert(sizeof(MSG_REQ_JOIN_PVP) == 18);

// A planet of the enemy's, with the boss that guards it.
struct BattleFieldBossInfo {
	std::int32_t build;
	std::int32_t bossId;  // 0: none
	std::uint8_t gap1[8];
	std::int64_t seconds;  // left of its cycle of production
	std::uint8_t state;
	std::uint8_t gap2[15];
	Boss boss;
};
static_assert(sizeof(BattleFieldBossInfo) == 80);

// A plane group of the player's, as the server lets it take part.
struct stMsg_Join_PVP_AttackInfo {
	std::int32_t group;  // 0: none
	std::uint8_t gap[4];
	Props parts[4];
};
static_assert(sizeof(stMsg_Join_PVP_AttackInfo) == 152);

struct MSG_RESP_JOIN_PVP : Message<MSG_RESP_JOIN_PVP, 10421> {
	std::uint32_t result;  // 1052 is a success, too: a guide's opponent, whose name is a string id
	std::uint8_t bought;   // attempts, when none is left
	std::int32_t energy;   // the enemy's
	std::int32_t playerId;
	char name[32];
	std::int8_t head;
	std::int8_t bossCount;
	BattleFieldBossInfo bosses[1];
	std::int8_t groupCount;
	stMsg_Join_PVP_AttackInfo groups[4];
	std::uint8_t noProfile;    // not 0: nobody may look at his
	std::uint8_t chipPercent;  // how likely a common chip is
	std::uint8_t chipCount;
	ChipInfo chips[15];  // of the player's gods: he chooses one as his prize
};
static_assert(sizeof(MSG_RESP_JOIN_PVP) == 871);

struct MSG_REQ_PVP_BATTLE : Message<MSG_REQ_PVP_BATTLE, 10422> {
	MSG_REQ_PVP_BATTLE(int source, std::int32_t chip) : source(static_cast<std::uint8_t>(source)), chip(chip) {}
	std::uint8_t source;  // a RaidKind; 0 from the enemy's planet
	std::int32_t chip;    // the prize; 0: none
};
static_assert(sizeof(MSG_REQ_PVP_BATTLE) == 17);

struct MSG_RESP_PVP_BATTLE : Message<MSG_RESP_PVP_BATTLE, 10423> {
	std::uint32_t result;
	std::int32_t battleId;
	std::uint8_t seconds;  // for each boss; 0: no limit
};
static_assert(sizeof(MSG_RESP_PVP_BATTLE) == 21);

struct MSG_REQ_SYNC_PVP_BATTLE : Message<MSG_REQ_SYNC_PVP_BATTLE, 10424> {
	std::int32_t battleId = 0;
	std::int32_t bossId = 0;
	std::int32_t value = 0;
	std::int8_t event = 0;  // a RaidEvent
	std::int32_t group = 0;
	char signature[33] = {};
};
static_assert(sizeof(MSG_REQ_SYNC_PVP_BATTLE) == 62);

struct MSG_REQ_QUIT_PVP : Message<MSG_REQ_QUIT_PVP, 10425> {
	enum Outcome : std::uint8_t { won = 1, lost = 2 };

	std::int32_t battleId = 0;
	std::uint8_t planes = 0;  // what all of them have left, per cent
	Outcome outcome = lost;
	std::uint8_t gap[33] = {};
	std::uint8_t damage = 0;  // done to the boss, per cent
};
static_assert(sizeof(MSG_REQ_QUIT_PVP) == 52);

struct MSG_RESP_QUIT_PVP : Message<MSG_RESP_QUIT_PVP, 10426> {
	std::uint32_t result;  // 0, or a string id
	std::int32_t energy;   // that the player has won
	std::int32_t item;     // an item type; 0: none
	std::uint8_t outcome;  // 1 won, 2 lost
};
static_assert(sizeof(MSG_RESP_QUIT_PVP) == 25);

#pragma pack(pop)
