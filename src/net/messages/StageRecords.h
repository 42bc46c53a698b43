// The campaign: how far the player has come, and joining and settling a stage. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct MSG_REQ_STAGE : Message<MSG_REQ_STAGE, 10202> {
	explicit MSG_REQ_STAGE(int mode) : mode(static_cast<std::uint8_t>(mode)) {}
	std::uint8_t mode;
	std::uint8_t gap = 0;
};
static_assert(sizeof(MSG_REQ_STAGE) == 14);

// A stage that is open or passed.
struct StageRecord {
	std::uint32_t sectionId;
	std::int8_t stars;
	std::uint8_t gap1;
	std::uint16_t timesLeft;  // attempts today; 999: no limit
	std::uint8_t passed;      // not 0: yes
	std::uint8_t actionCost;
	std::uint8_t gap2[2];
};
static_assert(sizeof(StageRecord) == 12);

// A page of stages, as long as they are. The pages together hold those of both campaigns.
struct MSG_RESP_STAGE : Message<MSG_RESP_STAGE, 10203> {
	std::uint8_t mode;  // that was asked for
	std::uint8_t last;  // not 0: no more pages follow
	std::uint8_t gap;
	std::int8_t count;
	StageRecord stages[100];
};
static_assert(sizeof(MSG_RESP_STAGE) == 16 + 100 * 12);

struct MSG_REQ_JOIN_STAGE : Message<MSG_REQ_JOIN_STAGE, 10204> {
	MSG_REQ_JOIN_STAGE(std::uint32_t sectionId, bool sweep) : sweep(sweep), sectionId(sectionId) {}
	std::uint8_t sweep;  // 1: settles the stage without a fight
	std::uint32_t sectionId;
	std::uint8_t gap = 0;
};
static_assert(sizeof(MSG_REQ_JOIN_STAGE) == 18);

struct MSG_RESP_JOIN_STAGE : Message<MSG_RESP_JOIN_STAGE, 10205> {
	std::uint32_t result;
	std::uint8_t resetsBought;  // today; for a stage without attempts
	std::uint8_t sweep;
	std::uint32_t sectionId;
	std::uint32_t battleId;
	float attributeBonus, otherBonus, scoreBonus;  // per cent
	std::int32_t fightForce;                       // the player's, in this battle
};
static_assert(sizeof(MSG_RESP_JOIN_STAGE) == 42);

// The end of a fight. A swept stage names only its battle.
struct MSG_REQ_QUIT_STAGE : Message<MSG_REQ_QUIT_STAGE, 10209> {
	enum Outcome : std::uint8_t { swept = 0, won = 1, lost = 2 };

	explicit MSG_REQ_QUIT_STAGE(std::uint32_t battleId) : battleId(battleId) {}
	std::uint32_t battleId;
	std::int32_t seconds = 0;
	std::int32_t score = 0;
	std::int32_t bombs = 0;  // left
	Outcome outcome = swept;
	char signature[33] = {};
	std::uint8_t gap[5] = {};
};
static_assert(sizeof(MSG_REQ_QUIT_STAGE) == 67);

// Something that a stage has dropped.
struct StageDrop {
	std::uint32_t kind;  // 13 and 16: the id is an item type's, else an owned item's
	std::uint32_t id;
};
static_assert(sizeof(StageDrop) == 8);

struct MSG_RESP_QUIT_STAGE : Message<MSG_RESP_QUIT_STAGE, 10210> {
	std::uint32_t result;
	std::int8_t stars;  // 0: lost
	std::int8_t sweep;
	std::uint16_t scoreBonus;
	std::uint32_t score;
	std::uint16_t gold;
	std::int8_t dropCount, extraCount;
	std::uint32_t bossId;
	std::uint8_t gap[4];
	StageDrop drops[10];
	StageDrop extraDrops[2];
};
static_assert(sizeof(MSG_RESP_QUIT_STAGE) == 132);

#pragma pack(pop)
