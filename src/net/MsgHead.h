// The head of every message between the game and its servers, little-endian as all that follows it.
#pragma once

#include <cstdint>

#pragma pack(push, 1)
struct MsgHead {
	std::uint16_t usMsgSize;  // of the whole record, head included
	std::uint16_t usMsgType;
	std::uint32_t unSeqId = 0;  // stamped on sending
	std::uint32_t unReserved = 0;
};
#pragma pack(pop)
static_assert(sizeof(MsgHead) == 12);
