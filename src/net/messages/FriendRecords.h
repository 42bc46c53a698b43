// What the server tells about the player's friends.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

// How far a friend has come: the section id of his highest stage times 10, and 1 more when he has passed it.
struct StageFriend {
	std::uint32_t stage, heroStage;  // 0: none
	std::uint32_t playerId;
	std::uint32_t vip;
	std::uint8_t head;
	char name[35];
};
static_assert(sizeof(StageFriend) == 52);

struct MSG_RESP_GETSTAGEFRIENDINFO : Message<MSG_RESP_GETSTAGEFRIENDINFO, 10361> {
	std::uint8_t last;  // not 0: the next answer begins a new list
	std::uint32_t count;
	StageFriend friends[10];
};
static_assert(sizeof(MSG_RESP_GETSTAGEFRIENDINFO) == 537);

#pragma pack(pop)
