// The world ranking, by which players are ranked and earn honour.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/RankToClient.h"

#pragma pack(push, 1)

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
