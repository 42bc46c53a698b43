// What the settings ask for: another name, and the reward that a code brings.
#pragma once

#include <cstring>
#include <string>

#include "net/MsgReader.h"

#pragma pack(push, 1)

// A request whose body is one text, cut at a whole character to fit, and without an end mark when it is full.
template <std::uint16_t id, std::size_t length>
struct TextRequest : Message<TextRequest<id, length>, id> {
	explicit TextRequest(const std::string& content) {
		const std::string fitting = eng::wholeCharacters(content, length);
		std::memcpy(text, fitting.data(), fitting.size());
	}
	char text[length] = {};
};

using RenameRequest = TextRequest<10036, 32>;
static_assert(sizeof(RenameRequest) == 44);

struct MSG_RESP_CHANGEUSNAME : Message<MSG_RESP_CHANGEUSNAME, 10037> {
	std::uint32_t result;
	char name[32];
};
static_assert(sizeof(MSG_RESP_CHANGEUSNAME) == 48);

using CodeRequest = TextRequest<10039, 64>;
static_assert(sizeof(CodeRequest) == 76);

struct RedeemedCode : Message<RedeemedCode, 10040> {
	std::int32_t result;  // 0 redeemed, -1 refused, else the constant that lists the reward
};
static_assert(sizeof(RedeemedCode) == 16);

#pragma pack(pop)
