// Asks the server to do something for diamonds. It answers with the player's new values.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct PaidAction : Message<PaidAction, 10021> {
	enum Kind : std::uint8_t {
		moreFriends = 0,
		actionPoints = 1,
		engineer = 5,  // ends his work at once
		repairStar = 6,
		sweepCards = 7,
		repairArmory = 8,
		repairHall = 9,
		stageAttempts = 11,
		pirates = 12,  // one more attempt, as all up to the attack on a galaxy
		challenge = 13,
		raid = 14,
		moreDonations = 15,
		galaxyAttack = 16,
		diceRoll = 17,  // one more on the board
		chest = 51,     // the card showcase shows what was in it
		largeChest = 52
	};

	explicit PaidAction(Kind kind, std::uint32_t target = 0) : target(target), kind(kind) {}

	std::uint32_t target;  // the queue, building or whatever else it is for
	Kind kind;
};
static_assert(sizeof(PaidAction) == 17);

struct MSG_RESP_OPENQUEU : Message<MSG_RESP_OPENQUEU, 10022> {
	std::uint8_t kind;
	std::uint32_t target;
	std::uint8_t gap[4];
	std::uint32_t result;  // 0, or a string id
};
static_assert(sizeof(MSG_RESP_OPENQUEU) == 25);

#pragma pack(pop)
