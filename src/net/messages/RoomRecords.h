// The room in which others fly the endless mode at the same time. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct MSG_SYNC_Room_Status : Message<MSG_SYNC_Room_Status, 10801> {
	enum Status : std::uint8_t { comes = 0, goes = 1, stays = 2 };
	static constexpr std::uint32_t allButHim = 0xFFFFFFFF;
	std::uint32_t playerId;
	Status status;
	char name[32];
	std::uint32_t head;
	std::uint32_t skillId;  // that he casts; 0: none
	std::uint32_t target;   // whom it meets: 0 everybody, a player, or `allButHim`
};
static_assert(sizeof(MSG_SYNC_Room_Status) == 61);

struct MSG_SYNC_Room_Reward : Message<MSG_SYNC_Room_Reward, 10802> {
	enum Kind : std::int8_t { raised = 0, bossBeaten = 1, grown = 2 };
	std::uint32_t seconds;  // that the room stays open
	std::uint32_t reward;   // for the first place
	Kind kind;
	std::int8_t diamonds, step;  // waiting at first; each 50 points times both add as many as both
	char name[32];               // who has changed it
};
static_assert(sizeof(MSG_SYNC_Room_Reward) == 55);

// The player's place, and who is just before him.
struct MSG_SYNC_Room_Rank : Message<MSG_SYNC_Room_Rank, 10803> {
	std::int64_t seconds;  // its low half: that the room stays open
	std::uint32_t rank;    // from 1
	char name[32];
	std::uint32_t head;  // 0: nobody
	std::uint32_t score;
	std::uint16_t pilots;  // in the room
	std::uint8_t gap[36];
	std::uint32_t place;  // for the texts
};
static_assert(sizeof(MSG_SYNC_Room_Rank) == 106);

struct MSG_SYNC_Room_Settle : Message<MSG_SYNC_Room_Settle, 10804> {
	std::uint32_t playerId;
	std::uint32_t gap;
	char name[36];
	std::uint32_t diamonds, rank, minutes;
};
static_assert(sizeof(MSG_SYNC_Room_Settle) == 68);

#pragma pack(pop)
