// What the server tells about the player's tasks.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

// The player has finished tasks. As long as its ids.
struct MSG_RESP_NOTIFYMAINTASK : Message<MSG_RESP_NOTIFYMAINTASK, 10602> {
	std::uint32_t count;
	Packed<std::int32_t> ids[1531];
};
static_assert(sizeof(MSG_RESP_NOTIFYMAINTASK) == 16 + 4 * 1531);

#pragma pack(pop)
