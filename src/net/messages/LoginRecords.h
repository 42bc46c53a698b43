// How the game logs in at both servers, and comes back to the game server after a loss. Results: 0 is success. Gaps are
// bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

// To the login server: the account.
struct MSG_LOGIN_LS : Message<MSG_LOGIN_LS, 10001> {
	std::int64_t qorId = 0;
	char signedKey[128] = {};
	std::uint8_t channel = 0;
};
static_assert(sizeof(MSG_LOGIN_LS) == 149);

// Where the game server is, and the key to it.
struct MSG_RESP_LOGIN_LS : Message<MSG_RESP_LOGIN_LS, 10002> {
	std::uint32_t result;
	std::int64_t accountId;  // on the game server
	std::uint8_t gap[4];
	std::uint32_t port;
	char ip[32];
	char sessionKey[24];
};
static_assert(sizeof(MSG_RESP_LOGIN_LS) == 88);

// To the game server.
struct MSG_LOGIN : Message<MSG_LOGIN, 10003> {
	std::int64_t accountId = 0;
	std::uint8_t gap[9] = {};
	char sessionKey[24] = {};
	std::uint8_t language = 0;  // of the content
};
static_assert(sizeof(MSG_LOGIN) == 54);

// The player's state follows it.
struct MSG_RESP_LOGIN : Message<MSG_RESP_LOGIN, 10004> {
	std::uint32_t result;
};
static_assert(sizeof(MSG_RESP_LOGIN) == 16);

// To the game server, on a new connection in place of a lost one.
struct MSG_RELOGIN : Message<MSG_RELOGIN, 10052> {
	std::uint32_t playerId = 0;
	char authToken[24] = {};
};
static_assert(sizeof(MSG_RELOGIN) == 40);

struct MSG_RESP_RELOGIN : Message<MSG_RESP_RELOGIN, 10053> {
	std::uint32_t result;
	std::uint32_t sequence;  // of the last message that came through
};
static_assert(sizeof(MSG_RESP_RELOGIN) == 20);

// A step of the new player's guide.
struct MSG_RESP_GUIDE_STEP : Message<MSG_RESP_GUIDE_STEP, 10051> {
	std::uint32_t result;
	std::uint32_t trigger;
};
static_assert(sizeof(MSG_RESP_GUIDE_STEP) == 20);

#pragma pack(pop)
