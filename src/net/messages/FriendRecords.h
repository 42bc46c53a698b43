// The player's friends, and those who may become some. Gaps are bytes that the game doesn't read.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct FriendRow {
	std::uint8_t gap1[4];
	std::uint32_t given;  // not 0: the player has sent him action points today
	std::uint32_t playerId;
	std::uint8_t gap2[8];
	std::int32_t vip;
	std::uint32_t look;  // of his plane
	std::int32_t force;
	std::int32_t lastLogin;  // days ago
	std::uint8_t gap3[13];
	std::uint8_t head;
	char unionName[32];
	char name[32];
	std::uint8_t gap4[6];
};
static_assert(sizeof(FriendRow) == 120);

struct StrangerRow {
	// What the player can do about his request.
	enum State : std::int32_t { refused = 1, asks = 2, accepted = 3, done = 4 };

	std::uint32_t playerId;
	std::int32_t force;
	State state;
	std::int32_t vip;
	std::uint32_t look;
	std::uint8_t head;
	char name[32];
	char unionName[35];
};
static_assert(sizeof(StrangerRow) == 88);

// 10350 asks for it.
struct MSG_RESP_GETFRIENDINFO : Message<MSG_RESP_GETFRIENDINFO, 10351> {
	std::uint8_t last;  // not 0: the list is complete
	std::int32_t friendCount;
	std::int32_t places;
	std::int32_t requests;
	std::uint32_t count;
	std::uint8_t gap[4];
	FriendRow friends[10];
};
static_assert(sizeof(MSG_RESP_GETFRIENDINFO) == 1233);

enum FRINEDOWER_OP : std::int32_t {
	AskFriend = 1,
	AcceptFriend = 2,
	RefuseFriend = 3,
	GiveFriendAction = 4,
	DeleteFriend = 6
};

struct MSG_REQ_FRIEND_OP : Message<MSG_REQ_FRIEND_OP, 10352> {
	MSG_REQ_FRIEND_OP(FRINEDOWER_OP operation, int player)
	    : operation(operation), playerId(static_cast<std::uint32_t>(player)) {}
	FRINEDOWER_OP operation;
	std::uint32_t playerId;
	std::uint8_t unused[12] = {};
};
static_assert(sizeof(MSG_REQ_FRIEND_OP) == 32);

struct MSG_RESP_FRIEND_OP : Message<MSG_RESP_FRIEND_OP, 10353> {
	std::int32_t operation;
	std::uint32_t playerId;
	std::uint8_t gap[4];
	std::uint32_t result;  // 0, or a string id, some of which mean success, too
};
static_assert(sizeof(MSG_RESP_FRIEND_OP) == 28);

struct MSG_REQ_FINDFRIEND : Message<MSG_REQ_FINDFRIEND, 10354> {
	explicit MSG_REQ_FINDFRIEND(std::int64_t account) : account(account) {}
	std::int64_t account;
};
static_assert(sizeof(MSG_REQ_FINDFRIEND) == 20);

struct MSG_RESP_FINDFRIEND : Message<MSG_RESP_FINDFRIEND, 10355> {
	std::uint32_t result;
	FriendRow found;  // of player 0: there is nobody
};
static_assert(sizeof(MSG_RESP_FINDFRIEND) == 136);

// Those who ask to be his friends; 10356 asks for it.
struct MSG_RESP_GETTMPFRIENDINFO : Message<MSG_RESP_GETTMPFRIENDINFO, 10357> {
	std::uint8_t last;
	std::uint32_t count;
	StrangerRow strangers[10];
};
static_assert(sizeof(MSG_RESP_GETTMPFRIENDINFO) == 897);

// Those whom he could ask; 10358 asks for it.
struct MSG_RESP_GETRECFRIENDINFO : Message<MSG_RESP_GETRECFRIENDINFO, 10359> {
	std::uint32_t count;
	StrangerRow strangers[10];
};
static_assert(sizeof(MSG_RESP_GETRECFRIENDINFO) == 896);

// How far a friend has come: the section id of his highest stage times 10, and 1 more when he has passed it.
struct StageFriend {
	std::uint32_t stage, heroStage;  // 0: none
	std::uint32_t playerId;
	std::uint32_t vip;
	std::uint8_t head;
	char name[35];
};
static_assert(sizeof(StageFriend) == 52);

// 10360 asks for it.
struct MSG_RESP_GETSTAGEFRIENDINFO : Message<MSG_RESP_GETSTAGEFRIENDINFO, 10361> {
	std::uint8_t last;  // not 0: the next answer begins a new list
	std::uint32_t count;
	StageFriend friends[10];
};
static_assert(sizeof(MSG_RESP_GETSTAGEFRIENDINFO) == 537);

#pragma pack(pop)
