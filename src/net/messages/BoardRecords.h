// The board game: its pieces, the dice, and what happens on it.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct BoardRequest : Message<BoardRequest, 10831> {
	enum Operation : std::uint8_t { enter = 0, roll = 1, leave = 3 };
	BoardRequest(Operation operation, int value) : operation(operation), value(static_cast<std::uint8_t>(value)) {}

	Operation operation;
	std::uint8_t value;  // the plane group that enters, or the face that the dice showed
};
static_assert(sizeof(BoardRequest) == 14);

// A plane, a cannon or a hotel, and where it stands.
struct LudoPlaneClient {
	static constexpr std::int32_t cannon = 0, hotel = -1;  // in place of a player's id

	std::int8_t headOrLevel;
	std::int8_t colour;  // the owner's: 0 green, 1 red, 2 yellow, 3 blue
	std::int8_t i, j;
	std::int32_t uid;
	char name[32];
};
static_assert(sizeof(LudoPlaneClient) == 40);

struct MSG_RESP_LUDO_ENTER : Message<MSG_RESP_LUDO_ENTER, 10841> {
	enum Operation : std::int8_t { board = 0, rolled = 1, piece = 3 };
	Operation operation;
	std::int32_t rolledNumber;  // -1: refused; else 0 or below: -10 times the rolls that were bought today
	std::int32_t count;
	LudoPlaneClient pieces[153];
};
static_assert(sizeof(MSG_RESP_LUDO_ENTER) == 21 + 153 * 40);

struct LudoCell {
	std::int32_t i, j;
};
static_assert(sizeof(LudoCell) == 8);

struct MSG_RESP_LUDO_EVENT : Message<MSG_RESP_LUDO_EVENT, 10842> {
	std::int32_t uid;
	std::int32_t eType;  // a LudoEvent::Kind
	std::int32_t mark;
	std::int32_t EventIndex;
	std::int32_t PreCondition;  // the index of what has to be over before; 0: nothing
	std::int32_t nLen;
	LudoCell cells[763];
};
static_assert(sizeof(MSG_RESP_LUDO_EVENT) == 36 + 763 * 8);

#pragma pack(pop)
