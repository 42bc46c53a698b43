// The exchange of spare parts and chips for better ones. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct MSG_REQ_CONVERSATION : Message<MSG_REQ_CONVERSATION, 10061> {
	enum Kind : std::uint8_t { parts = 51, chips = 52 };
	Kind kind;
	std::uint32_t god;     // his type
	std::uint32_t struck;  // a bit for each candidate that the player won't have
};
static_assert(sizeof(MSG_REQ_CONVERSATION) == 21);

struct MSG_RESP_CONVERSATION : Message<MSG_RESP_CONVERSATION, 10062> {
	std::uint8_t gap1[5];
	std::uint32_t reward;  // item type
	std::uint8_t gap2[4];
	std::uint32_t result;
};
static_assert(sizeof(MSG_RESP_CONVERSATION) == 29);

#pragma pack(pop)
