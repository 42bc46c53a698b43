// The head of every message, the base of their records, and the messages that the game sends to itself. All numbers are
// little-endian.
#pragma once

#include <cstdint>

#pragma pack(push, 1)

inline constexpr int RECORD_MAX = 6144;  // bytes

struct MsgHead {
	std::uint16_t usMsgSize;  // of the whole record, head included
	std::uint16_t usMsgType;
	std::uint32_t unSeqId = 0;  // stamped on sending
	std::uint32_t unParam = 0;
};
static_assert(sizeof(MsgHead) == 12);

// Base of a message's record, by which it knows its id. Each message has its own: a second handler for it, or a second
// answer of the stand-in, is an error at once. A new one takes any number from 10000 on that grep finds nowhere in src/;
// some stand there without a record. The body follows the head without a gap:
// struct MSG_RESP_LOGIN : Message<MSG_RESP_LOGIN, 10004> { std::uint32_t result; };
template <class Record, std::uint16_t id>
struct Message : MsgHead {
	static constexpr std::uint16_t ID = id;
	Message() : MsgHead{sizeof(Record), id} {
		static_assert(alignof(Record) == 1, "a record needs #pragma pack(push, 1)");
		static_assert(sizeof(Record) <= RECORD_MAX, "handlers may read no further");
	}
};

// A number in a record's list, which may begin at any byte.
template <class Number>
struct Packed {
	Number number;
	operator Number() const { return number; }
};

// Never on the wire: a server that sends one of these ids isn't heard.
enum OwnMsg : std::uint16_t {
	MSG_CLIENT_CONNECTERR = 1,  // MSG_CONNECTERR
	MSG_CLIENT_PAUSE = 2,       // opens the pause screen
	MSG_CLIENT_RELOGIN = 3,     // back to the login
	MSG_CLIENT_DONE = 4,        // only closes the waiting overlay
	MSG_CLIENT_QUIT = 5,        // opens the quit dialog
};

// A connection broke or could not be made. `unParam` is the connection's number, or 0 when the game itself reports it.
struct MSG_CONNECTERR : Message<MSG_CONNECTERR, MSG_CLIENT_CONNECTERR> {
	explicit MSG_CONNECTERR(std::uint32_t code, std::uint32_t connection = 0) : code(code) { unParam = connection; }
	std::uint32_t code;  // of the last socket error
};
static_assert(sizeof(MSG_CONNECTERR) == 16);

#pragma pack(pop)

inline constexpr std::uint32_t CONNECT_FAILED = 10061;
