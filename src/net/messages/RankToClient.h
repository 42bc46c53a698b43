// A player in the world's ranking, and in a union's requests to join. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct RankToClient {
	std::int16_t place;  // in the ranking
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

#pragma pack(pop)
