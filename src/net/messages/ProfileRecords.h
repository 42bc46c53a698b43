// A player's profile: who he is, what he flies, and his gods and bosses. Gaps are bytes that the game doesn't read.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/Props.h"

#pragma pack(push, 1)

struct MSG_REQ_LOOKUSERINFO : Message<MSG_REQ_LOOKUSERINFO, 10028> {
	explicit MSG_REQ_LOOKUSERINFO(int player) : playerId(static_cast<std::uint32_t>(player)) {}
	std::uint32_t playerId;
};
static_assert(sizeof(MSG_REQ_LOOKUSERINFO) == 16);

struct MSG_REP_LOOKUSERINFO_BOSS {
	std::uint8_t gap[4];
	std::uint32_t id;
	std::uint32_t level;
	std::int32_t skills[4];
};
static_assert(sizeof(MSG_REP_LOOKUSERINFO_BOSS) == 28);

struct MSG_REP_LOOKUSERINFO_GOD {
	std::uint32_t group;  // the plane group 1 to 4 in which he is stationed
	std::uint32_t id;     // type x 10000 + star x 100 + grade
	std::uint32_t level;
	std::int32_t percent;  // of his values that count there
	std::uint8_t extraGrade;
	std::uint8_t gap[3];
};
static_assert(sizeof(MSG_REP_LOOKUSERINFO_GOD) == 20);

struct MSG_RESP_LOOKUSERINFO : Message<MSG_RESP_LOOKUSERINFO, 10029> {
	std::uint32_t result;  // not 0: the string id of why there is none
	std::uint8_t gap1[8];
	std::uint32_t playerId;
	std::int32_t head;
	std::int32_t vip;
	std::uint8_t gap2[25];
	char name[32];
	std::int32_t force;
	std::uint8_t gap3[4];
	std::int32_t groupForces[4];
	std::uint8_t gap4[16];
	std::int32_t bestStage;  // the section id times 10, and 1 more when he has passed it; 0: none
	std::uint8_t gap5[4];
	std::int32_t bestHeroStage;  // likewise
	std::uint8_t gap6[12];
	std::uint32_t equipmentCount, bossCount, godCount;
	Props equipment[16];
	MSG_REP_LOOKUSERINFO_BOSS bosses[5];
	MSG_REP_LOOKUSERINFO_GOD gods[4];
	std::uint8_t voice;  // bit 0: he has recorded a message
};
static_assert(sizeof(MSG_RESP_LOOKUSERINFO) == 966);

#pragma pack(pop)
