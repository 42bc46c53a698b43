// What is sold for diamonds during a fight, and the goods of the endless mode, which share a request with bombs. Gaps are
// bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/Props.h"

#pragma pack(push, 1)

struct MSG_REQ_BUY_UNLIMIT_PROPS : Message<MSG_REQ_BUY_UNLIMIT_PROPS, 10561> {
	explicit MSG_REQ_BUY_UNLIMIT_PROPS(std::uint32_t goods) : goods(goods) {}
	std::uint32_t goods;  // a row of the shop
};
static_assert(sizeof(MSG_REQ_BUY_UNLIMIT_PROPS) == 16);

// The change of the item itself has come before.
struct MSG_RESP_BUY_UNLIMIT_PROPS : Message<MSG_RESP_BUY_UNLIMIT_PROPS, 10562> {
	static constexpr std::uint32_t inFight = 3;
	std::uint32_t result;
	std::uint32_t where;
	Props bought;
};
static_assert(sizeof(MSG_RESP_BUY_UNLIMIT_PROPS) == 56);

// The plane that was shot down comes back.
struct MSG_REQ_RELIVE : Message<MSG_REQ_RELIVE, 10582> {
	explicit MSG_REQ_RELIVE(std::uint32_t battleId) : battleId(battleId) {}
	std::uint32_t gap = 0;
	std::uint32_t battleId;
};
static_assert(sizeof(MSG_REQ_RELIVE) == 20);

struct MSG_RESP_RELIVE : Message<MSG_RESP_RELIVE, 10583> {
	std::uint32_t result;  // 0, or a string id
	std::uint8_t gap[8];
};
static_assert(sizeof(MSG_RESP_RELIVE) == 24);

#pragma pack(pop)
