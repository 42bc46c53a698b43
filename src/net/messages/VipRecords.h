// The reward of a VIP level.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct MSG_REQ_VIP_REWARD : Message<MSG_REQ_VIP_REWARD, 10600> {
	explicit MSG_REQ_VIP_REWARD(std::uint32_t level) : level(level) {}
	std::uint32_t level;
};
static_assert(sizeof(MSG_REQ_VIP_REWARD) == 16);

struct MSG_RESP_VIP_REWARD : Message<MSG_RESP_VIP_REWARD, 10601> {
	std::uint32_t result;  // 0, or a string id
};
static_assert(sizeof(MSG_RESP_VIP_REWARD) == 16);

#pragma pack(pop)
