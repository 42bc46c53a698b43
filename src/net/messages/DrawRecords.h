// Draws of the lottery, and what they bring.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/BaseProps.h"

#pragma pack(push, 1)

struct MSG_REQ_LOTTO : Message<MSG_REQ_LOTTO, 10567> {
	explicit MSG_REQ_LOTTO(std::uint32_t kind) : kind(kind) {}
	std::uint32_t kind;  // 1 draw, 10 at once; 2 to 4: the draws for honour
};
static_assert(sizeof(MSG_REQ_LOTTO) == 16);

struct MSG_RESP_OPENBOX : Message<MSG_RESP_OPENBOX, 10568> {
	std::uint32_t result;
	std::int8_t count;
	BaseProps rewards[11];
};
static_assert(sizeof(MSG_RESP_OPENBOX) == 149);

#pragma pack(pop)
