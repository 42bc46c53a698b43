// Lines of the chat, there and back.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct MSG_CHAT_MESSAGE : Message<MSG_CHAT_MESSAGE, 10301> {
	std::uint32_t gap = 0;
	std::uint32_t sender = 0, target = 0;  // player ids; the target's for private lines only
	std::uint32_t time = 0;                // in seconds since 1970
	std::uint16_t channel = 0;
	std::uint16_t kind = 0;  // 0: a player has written it
	std::uint32_t gap2 = 0;
	char senderName[32] = {}, targetName[32] = {};
	char text[128] = {};
};
static_assert(sizeof(MSG_CHAT_MESSAGE) == 228);

#pragma pack(pop)
