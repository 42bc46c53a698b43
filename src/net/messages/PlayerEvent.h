// Tells the server what the player has done.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct PlayerEvent : Message<PlayerEvent, 10012> {
	enum Kind : std::uint8_t { headChosen = 3 };

	explicit PlayerEvent(Kind kind, std::uint8_t value = 0) : kind(kind), value(value) {}

	Kind kind;
	std::uint8_t value;  // the head
};
static_assert(sizeof(PlayerEvent) == 14);

#pragma pack(pop)
