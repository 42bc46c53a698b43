// The cards of the gods: what is bought from the shop's rows, and which gods the player has had. Gaps are bytes that nobody
// reads.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

enum PurchaseKind : std::uint8_t {
	PurchaseShopRow = 0,
	PurchasePlaneCard = 6,
	PurchaseGodCard = 7,
	PurchaseBossCard = 8
};

struct MSG_REQ_BUYMONEY : Message<MSG_REQ_BUYMONEY, 10017> {
	MSG_REQ_BUYMONEY(PurchaseKind kind, std::uint32_t goods) : kind(kind), goods(goods) {}
	PurchaseKind kind;
	std::uint32_t goods;  // a row of the shop
};
static_assert(sizeof(MSG_REQ_BUYMONEY) == 17);

struct MSG_RESP_BUYMONEY : Message<MSG_RESP_BUYMONEY, 10018> {
	std::uint32_t result;
	PurchaseKind kind;  // as asked for
};
static_assert(sizeof(MSG_RESP_BUYMONEY) == 17);

// Answers 10851.
struct MSG_RESP_QUERY_GODBOSS : Message<MSG_RESP_QUERY_GODBOSS, 10852> {
	std::int32_t gods, bosses;
	Packed<std::int32_t> ids[200];  // the gods' first
};

#pragma pack(pop)
