// The player's boss fleet, the planets that it guards, and the engineers who raise it. Gaps are bytes that the game doesn't
// read.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/God.h"

#pragma pack(push, 1)

struct Boss {
	std::int32_t id = 0;  // type x 1000 + grade; below 1: none
	std::int32_t level = 1;
	std::int32_t damage = 0;  // per cent
	std::int32_t tech = 0;
	std::int64_t repairSeconds = 0;  // until the damage is gone
	std::int32_t skills[4] = {};     // 0: an empty slot
};
static_assert(sizeof(Boss) == 40);

// ---- the fleet

struct MSG_RESP_BOSS_LIST : Message<MSG_RESP_BOSS_LIST, 10701> {
	std::int32_t count;
	Boss bosses[15];
};
static_assert(sizeof(MSG_RESP_BOSS_LIST) == 616);

struct BossChange {
	enum Operation : std::int8_t { add = 0, none = 1, modify = 2 };
	std::int8_t operation;
	std::uint8_t gap[7];
	Boss boss;
};
static_assert(sizeof(BossChange) == 48);

struct MSG_RESP_REFRESHBOSSS : Message<MSG_RESP_REFRESHBOSSS, 10750> {
	std::int32_t count;
	BossChange changes[15];
};

struct MSG_RESP_BOSSCHIPLIST : Message<MSG_RESP_BOSSCHIPLIST, 10753> {
	std::int32_t count;
	ChipInfo chips[15];
};
static_assert(sizeof(MSG_RESP_BOSSCHIPLIST) == 136);

struct MSG_RESP_BOSSUPLV : Message<MSG_RESP_BOSSUPLV, 10709> {
	std::uint32_t result;
	std::uint8_t gap[4];
};
static_assert(sizeof(MSG_RESP_BOSSUPLV) == 20);

struct MSG_REQ_BOSSADVANCED : Message<MSG_REQ_BOSSADVANCED, 10710> {
	explicit MSG_REQ_BOSSADVANCED(std::int32_t boss) : boss(boss) {}
	std::int32_t boss;
};
static_assert(sizeof(MSG_REQ_BOSSADVANCED) == 16);

struct MSG_RESP_BOSSADVANCED : Message<MSG_RESP_BOSSADVANCED, 10711> {
	std::uint32_t result;
	std::uint8_t gap[4];
	ChipInfo spent;
};
static_assert(sizeof(MSG_RESP_BOSSADVANCED) == 28);

struct MSG_REQ_BOSSSKILLCHANGE : Message<MSG_REQ_BOSSSKILLCHANGE, 10754> {
	MSG_REQ_BOSSSKILLCHANGE(std::uint8_t slot, std::int32_t kind, std::int32_t boss)
	    : slot(slot), kind(kind), boss(boss) {}
	std::uint8_t slot;
	std::int32_t kind;
	std::int32_t boss;
};
static_assert(sizeof(MSG_REQ_BOSSSKILLCHANGE) == 21);

struct MSG_RESP_AWAKEBOSSSKILL : Message<MSG_RESP_AWAKEBOSSSKILL, 10755> {
	std::uint32_t result;
	std::uint8_t gap;
	std::int8_t outcome;  // -1 to 5
	std::int32_t skill;
	std::uint8_t gap2[4];
};
static_assert(sizeof(MSG_RESP_AWAKEBOSSSKILL) == 26);

// ---- planets

struct BossBuild {
	std::int32_t id;    // 1 to 5
	std::int32_t boss;  // 0: none guards it
	std::uint8_t gap[8];
	std::int64_t seconds;  // left of its cycle of production
};
static_assert(sizeof(BossBuild) == 24);

struct BossQueue {  // an engineer at work
	std::int8_t id;
	std::uint8_t gap[7];
	std::int64_t seconds;  // until he is free
};
static_assert(sizeof(BossQueue) == 16);

struct MSG_RESP_BOSSBUILD_LIST : Message<MSG_RESP_BOSSBUILD_LIST, 10703> {
	std::int32_t buildCount;
	BossBuild builds[5];
	std::int32_t queueCount;
	BossQueue queues[5];
};
static_assert(sizeof(MSG_RESP_BOSSBUILD_LIST) == 220);

struct MSG_REQ_GATHERENEGAY : Message<MSG_REQ_GATHERENEGAY, 10704> {
	explicit MSG_REQ_GATHERENEGAY(std::int32_t build) : build(build) {}
	std::int32_t build;  // 0: all
};
static_assert(sizeof(MSG_REQ_GATHERENEGAY) == 16);

struct MSG_RESP_GATHERENEGAY : Message<MSG_RESP_GATHERENEGAY, 10705> {
	std::uint32_t result;
	std::uint8_t gap[4];
	std::int32_t energy;
};
static_assert(sizeof(MSG_RESP_GATHERENEGAY) == 24);

// What has been collected on the planets.
struct MSG_RESP_BOSSCHIP : Message<MSG_RESP_BOSSCHIP, 10707> {
	std::uint32_t result;
	std::int32_t count;
	std::int32_t energy;
	Packed<std::int32_t> chips[5];
};
static_assert(sizeof(MSG_RESP_BOSSCHIP) == 44);

struct MSG_REQ_CHANGEBOSS : Message<MSG_REQ_CHANGEBOSS, 10712> {
	MSG_REQ_CHANGEBOSS(std::int32_t build, std::int32_t boss) : build(build), boss(boss) {}
	std::int32_t build;
	std::int32_t boss;
};
static_assert(sizeof(MSG_REQ_CHANGEBOSS) == 20);

struct MSG_RESP_CHANGEBOSS : Message<MSG_RESP_CHANGEBOSS, 10713> {
	std::uint32_t result;
	std::uint8_t gap[4];
	std::int32_t outcome;  // above 0: the boss is there now
	std::uint8_t gap2[4];
};
static_assert(sizeof(MSG_RESP_CHANGEBOSS) == 28);

#pragma pack(pop)
