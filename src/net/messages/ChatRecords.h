// Lines of the chat, there and back.
#pragma once

#include "net/MsgHead.h"

enum ChatType : int { ChatWorld = 1, ChatUnion = 2, ChatPrivate = 3, ChatSystem = 4 };  // its channels

#pragma pack(push, 1)

// Opens a channel, whose last lines then come again; or tells what else the player wants to hear.
struct MSG_REQ_CHAT : Message<MSG_REQ_CHAT, 10300> {
	enum Other : std::uint16_t { leave = 0, worldOverHub = 11, noWorldOverHub = 12 };
	explicit MSG_REQ_CHAT(int code) : code(static_cast<std::uint16_t>(code)) {}
	std::uint16_t code;  // a ChatType, or one of the above
};
static_assert(sizeof(MSG_REQ_CHAT) == 14);

struct MSG_CHAT_MESSAGE : Message<MSG_CHAT_MESSAGE, 10301> {
	// Of what isn't plain chat: calls for help, the answers of those who help, and news of it.
	enum Kind : std::uint16_t { helpBoss = 104, helpPirates = 105 };

	std::uint8_t head = 0, vip = 0;  // the sender's, as the server fills them in
	std::uint16_t gap = 0;
	std::uint32_t sender = 0, target = 0;  // player ids; the target's for private lines only
	std::uint32_t time = 0;                // in seconds since 1970
	std::uint16_t channel = 0;
	std::uint16_t kind = 0;  // 0: a player has written it
	std::uint32_t gap2 = 0;
	char senderName[32] = {}, targetName[32] = {};
	char text[128] = {};
};
static_assert(sizeof(MSG_CHAT_MESSAGE) == 228);

#pragma pack(pop)
