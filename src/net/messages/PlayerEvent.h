// Tells the server what the player has done.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct PlayerEvent : Message<PlayerEvent, 10012> {
	enum Kind : std::uint8_t { rated = 0, guideLeft = 1, liked = 2, headChosen = 3 };

	explicit PlayerEvent(Kind kind, std::uint8_t value = 0) : kind(kind), value(value) {}

	Kind kind;
	std::uint8_t value;  // the head
};
static_assert(sizeof(PlayerEvent) == 14);

struct MSG_RESP_EVALUATESTAR : Message<MSG_RESP_EVALUATESTAR, 10013> {
	std::uint8_t kind;  // of the event
	std::uint32_t gap;
};
static_assert(sizeof(MSG_RESP_EVALUATESTAR) == 17);

#pragma pack(pop)
