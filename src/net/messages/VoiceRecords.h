// Voice messages, which travel in packets. The first one begins with the sender's name.
#pragma once

#include "net/MsgHead.h"

inline constexpr std::size_t VOICE_NAME = 32, VOICE_CHUNK = 984;

#pragma pack(push, 1)

struct MSG_REQ_VOICE : Message<MSG_REQ_VOICE, 10303> {
	std::uint32_t serial = 0;  // one more with each packet of the run
	std::uint32_t sender = 0, target = 0;
	std::uint16_t length = 0;           // of the chunk
	std::uint8_t count = 0, index = 0;  // of the message's packets, and which this is, from 1 on
	std::uint8_t gap = 0;
	char chunk[VOICE_CHUNK] = {};
};
static_assert(sizeof(MSG_REQ_VOICE) == 1013);

// The voice of a mail.
struct MSG_REQ_VOICE_MAIL : Message<MSG_REQ_VOICE_MAIL, 10304> {
	explicit MSG_REQ_VOICE_MAIL(std::uint32_t mail) : mail(mail) {}
	std::uint32_t mail;
	std::uint8_t gap = 0;
};
static_assert(sizeof(MSG_REQ_VOICE_MAIL) == 17);

// The greeting that a player has recorded. It comes with him as its sender and its target.
struct MSG_REQ_GREETING : Message<MSG_REQ_GREETING, 10305> {
	explicit MSG_REQ_GREETING(std::uint32_t player) : player(player) {}
	std::uint32_t player;
};
static_assert(sizeof(MSG_REQ_GREETING) == 16);

struct MSG_RESP_VOICE : Message<MSG_RESP_VOICE, 10306> {
	std::uint32_t serial = 0;
	std::uint32_t sender = 0, target = 0;
	std::uint16_t length = 0;
	std::uint8_t count = 0, index = 0;
	std::uint8_t gap[9] = {};
	char chunk[VOICE_CHUNK] = {};
};
static_assert(sizeof(MSG_RESP_VOICE) == 1021);

// What has become of a voice that was sent.
struct MSG_RESP_VOICECHAT_RESULT : Message<MSG_RESP_VOICECHAT_RESULT, 10307> {
	enum Result : std::uint32_t { sent = 0, refused = 28045, tooMany = 28206, greetingKept = 28207 };
	std::uint32_t result = sent;
};
static_assert(sizeof(MSG_RESP_VOICECHAT_RESULT) == 16);

#pragma pack(pop)
