// The auction house: its lists, bids, and what the player puts up. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

struct AuctionItem {
	std::int32_t id;       // of the offer
	std::int32_t resType;  // 6 equipment, 13 a god's chips, 16 a boss's chips
	std::int32_t typeId;   // of the table item_type
	std::int32_t count;
	std::int32_t level;
	std::uint8_t gap1[4];
	std::int32_t seconds;  // until it ends
	std::uint8_t gap2[4];
	std::int32_t seller, bidder;  // players; 0: nobody
	std::int32_t price;           // diamonds, without the fee
	std::int32_t bids;
};
static_assert(sizeof(AuctionItem) == 48);

struct MSG_REQ_AUCTION_SALE : Message<MSG_REQ_AUCTION_SALE, 10811> {
	MSG_REQ_AUCTION_SALE(int id, int count, int resType) : id(id), count(count), resType(resType) {}
	std::uint8_t gap1 = 0;
	std::int32_t id;  // the item's, or the chips' type
	std::int32_t count;
	std::uint8_t gap2[8] = {};
	std::int32_t resType;
};
static_assert(sizeof(MSG_REQ_AUCTION_SALE) == 33);

struct MSG_RESP_AUCTION_SALE : Message<MSG_RESP_AUCTION_SALE, 10821> {
	static constexpr std::int32_t refused = -2;
	std::uint8_t gap[13];
	std::int32_t result;  // 0: done
};
static_assert(sizeof(MSG_RESP_AUCTION_SALE) == 29);

struct MSG_REQ_AUCTION_LIST : Message<MSG_REQ_AUCTION_LIST, 10812> {
	// Goods on offer are 100 x category + 10 x quality; category 0 and quality 9 mean all.
	enum List : std::int32_t { goods = 0, outbid = 7000, leading = 8000, own = 9000 };
	explicit MSG_REQ_AUCTION_LIST(int list = goods, int page = 0) : list(list), page(page) {}
	std::int32_t list;
	std::int32_t page;  // from 0
};
static_assert(sizeof(MSG_REQ_AUCTION_LIST) == 20);

struct MSG_RESP_AUCTION_LIST : Message<MSG_RESP_AUCTION_LIST, 10822> {
	std::int32_t list;  // as asked for
	std::int32_t page, pages;
	std::int32_t count;
	AuctionItem items[10];
};
static_assert(sizeof(MSG_RESP_AUCTION_LIST) == 508);

struct MSG_REQ_AUCTION_DEAL : Message<MSG_REQ_AUCTION_DEAL, 10813> {
	explicit MSG_REQ_AUCTION_DEAL(int offer) : offer(offer) {}
	std::int32_t offer;
	std::uint8_t gap = 0;
};
static_assert(sizeof(MSG_REQ_AUCTION_DEAL) == 17);

struct MSG_RESP_AUCTION_DEAL : Message<MSG_RESP_AUCTION_DEAL, 10823> {
	static constexpr std::int32_t refused = -1;
	std::uint8_t gap[5];
	std::int32_t result;  // 0: done
};
static_assert(sizeof(MSG_RESP_AUCTION_DEAL) == 21);

#pragma pack(pop)
