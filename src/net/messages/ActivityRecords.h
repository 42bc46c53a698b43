// What the server tells about the running activity. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/BaseProps.h"

#pragma pack(push, 1)

// A player in its ranking.
struct ActivityRank {
	std::int16_t rank;  // below 1: he isn't in it
	std::uint8_t gap[15];
	std::int8_t head;
	char name[34];
	std::int32_t playerId;  // 0: there is no such player
	std::int32_t vip;
	std::int32_t points;
};
static_assert(sizeof(ActivityRank) == 64);

struct MSG_REQ_ACTIVITYRANK : Message<MSG_REQ_ACTIVITYRANK, 10402> {
	explicit MSG_REQ_ACTIVITYRANK(std::int16_t page) : page(page) {}
	std::int16_t page;  // from 0 on
};
static_assert(sizeof(MSG_REQ_ACTIVITYRANK) == 14);

struct MSG_RESP_ACTIVITYRANK : Message<MSG_RESP_ACTIVITYRANK, 10403> {
	std::int16_t pages, page;
	ActivityRank own;
	std::int8_t count;
	ActivityRank ranks[10];
};
static_assert(sizeof(MSG_RESP_ACTIVITYRANK) == 721);

// Claims what so many points are worth.
struct MSG_REQ_ACTIVITYREWARD : Message<MSG_REQ_ACTIVITYREWARD, 10404> {
	explicit MSG_REQ_ACTIVITYREWARD(std::int32_t reward) : reward(reward) {}
	std::int32_t reward;  // its flag
};
static_assert(sizeof(MSG_REQ_ACTIVITYREWARD) == 16);

// The player's place in its ranking has changed.
struct MSG_RESP_RANKCHANGENOTIFY : Message<MSG_RESP_RANKCHANGENOTIFY, 10406> {
	static constexpr std::int32_t unranked = 100000;
	std::uint8_t picture;  // which of two
	std::int8_t head;
	char name[32];
	std::uint8_t gap1[12];
	std::int32_t oldRank, newRank;
};
static_assert(sizeof(MSG_RESP_RANKCHANGENOTIFY) == 66);

// What was in a chest, of the activity or of the board game.
struct MSG_RESP_ACTIVITYREWARD : Message<MSG_RESP_ACTIVITYREWARD, 10405> {
	std::int32_t result;  // 0, or a string id
	std::int8_t count;
	BaseProps rewards[11];
};
static_assert(sizeof(MSG_RESP_ACTIVITYREWARD) == 149);

#pragma pack(pop)
