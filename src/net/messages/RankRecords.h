// The world ranking, by which players are ranked and earn honour. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

// A player in a list of others.
struct RankToClient {
	std::int16_t place;
	std::int8_t head;
	std::uint8_t gap1;
	char name[32];
	std::int32_t playerId;
	std::uint8_t vip;
	std::uint8_t gap2[7];
	std::int32_t endlessScore;
	std::uint8_t gap3[4];
	std::int32_t force;
	std::uint8_t gap4[4];
};
static_assert(sizeof(RankToClient) == 64);

struct MSG_REQ_RANK : Message<MSG_REQ_RANK, 10400> {
	static constexpr std::uint16_t ownPage = 0xffff;  // the one that the player is on
	explicit MSG_REQ_RANK(int page) : page(static_cast<std::uint16_t>(page)) {}
	std::uint16_t page;  // from 0
};
static_assert(sizeof(MSG_REQ_RANK) == 14);

struct MSG_RESP_RANK : Message<MSG_RESP_RANK, 10401> {
	static constexpr std::int16_t unranked = -1;
	std::uint16_t pages;
	std::int32_t honour;  // that his place has earned the player since he last looked
	std::int16_t page, place;
	std::int8_t count;
	RankToClient ranks[10];
};
static_assert(sizeof(MSG_RESP_RANK) == 663);

#pragma pack(pop)
