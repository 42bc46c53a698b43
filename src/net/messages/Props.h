// An item of the player as the servers describe it. Gaps are bytes that the game doesn't read.
#pragma once

#include <cstdint>

#pragma pack(push, 1)

// An owned item.
struct Props {
	std::int8_t resType;
	std::uint8_t gap1[3];
	std::uint32_t typeId;  // of the table item_type
	std::int32_t count;
	std::uint32_t id;
	std::uint32_t usedBy;  // plane group 1 to 4; 0 none
	std::int8_t lock;      // above 0: locked by the player
	std::uint8_t gap2;
	std::uint16_t level;
	std::int32_t exp;  // since the last level
	std::uint8_t gap3[8];
};
static_assert(sizeof(Props) == 36);

#pragma pack(pop)
