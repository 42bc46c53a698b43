// What the server tells about the running activity. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/BaseProps.h"

#pragma pack(push, 1)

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
