// A god of the player and the chips of gods and bosses, as the servers describe them. Gaps are bytes that the game
// doesn't read.
#pragma once

#include <cstdint>

#pragma pack(push, 1)

struct God {
	std::uint32_t id;  // type x 10000 + star x 100 + grade; 0: none
	std::uint32_t level;
	std::uint8_t extraGrade;
	std::uint8_t chipCredit;  // chips that the next grade costs less
	std::uint8_t gap[2];
	std::uint32_t garrisonGroup;  // 1 to 4; 0 none
};
static_assert(sizeof(God) == 16);

// Chips of a god or a boss.
struct ChipInfo {
	std::int32_t id;  // item type
	std::int32_t count;
};
static_assert(sizeof(ChipInfo) == 8);

#pragma pack(pop)
