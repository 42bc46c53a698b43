// Stands in for the phone's app store: sells the diamond packs, for nothing, and tells the game server what was bought.
#pragma once

#include <cstdint>
#include <string>

#include "java/Channel.h"

namespace store {

// Records separated by "|": pack id, name, diamonds, bonus diamonds, badge, type, price.
std::string packs();

// Takes "id", the pack, and "qorid", the account. The server is the stand-in on this machine.
void sell(eng::Table order, int serverPort);

// What the server hears, on a connection of its own; framed like the game's messages.
struct Purchase {
	static constexpr std::uint16_t messageId = 9000;

	std::uint16_t size = sizeof(Purchase), id = messageId;
	std::uint32_t sequence = 0;
	std::int32_t diamonds = 0, bonus = 0;
	std::int64_t account = 0;
	std::int64_t card = 0;  // instead of diamonds: one that brings some every day
};
static_assert(sizeof(Purchase) == 32);

}  // namespace store
