// The player's talents. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

// A talent that the player has learned, or could learn now: level 0.
struct PotentialInfo {
	std::uint16_t id, level;
};
static_assert(sizeof(PotentialInfo) == 4);

struct MSG_REQ_POTENTIAL : Message<MSG_REQ_POTENTIAL, 10861> {
	enum Operation : std::uint16_t { query = 0, raise = 2, reset = 3 };
	Operation operation;
	std::uint16_t talent;  // to be raised, else 0
};
static_assert(sizeof(MSG_REQ_POTENTIAL) == 16);

// As long as its talents.
struct MSG_RESP_POTENTIAL : Message<MSG_RESP_POTENTIAL, 10862> {
	static constexpr std::uint8_t unpayable = 2;
	std::uint32_t result;
	std::uint16_t stars;  // that can still be spent
	std::uint8_t gap[2];
	std::uint8_t reason;  // of a refusal
	std::uint8_t kingLevel;
	std::uint8_t count;
	PotentialInfo talents[255];
};
static_assert(sizeof(MSG_RESP_POTENTIAL) == 23 + 4 * 255);

#pragma pack(pop)
