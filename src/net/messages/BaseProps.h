// Something that the player gets: a resource or so many items of a type.
#pragma once

#include <cstdint>

#pragma pack(push, 1)

struct BaseProps {
	std::uint32_t resType;  // its low byte
	std::uint32_t typeId;   // an item type; below 6, at 30 and at 31 an icon
	std::uint32_t count;
};
static_assert(sizeof(BaseProps) == 12);

#pragma pack(pop)
