// The auction house of a player of the stand-in. Buying is bidding: each bid raises the price by a tenth, and who was outbid
// gets his diamonds back. The third bid decides, or the end of ten minutes.
#pragma once

#include <cstdint>
#include <vector>

#include "Keeps.h"
#include "net/messages/AuctionRecords.h"

struct Client;
struct Player;

struct Auction {
	struct Offer {
		int id = 0;
		int kind = 0;  // as the game knows resources: 6 equipment, 13 a god's chips, 16 a boss's chips
		int type = 0;  // of the item
		int count = 1;
		int level = 1, exp = 0;               // of equipment
		int price = 0, bids = 0;              // the last bid, or what it begins with; and how many there were
		int seller = 0, bidder = 0;           // players; 0: nobody yet
		bool wanted = false;                  // the player has bid
		int paid = 0;                         // by him, while he leads
		std::int64_t paidAt = 0, endsAt = 0;  // in seconds since 1970

		KEEPS(id, kind, type, count, level, exp, price, bids, seller, bidder, wanted, paid, paidAt, endsAt);

		int nextPrice() const { return bids ? price + (price > 10 ? price / 10 : 1) : price; }
	};
	std::vector<Offer> offers;
	int lastId = 0;
	int shown = 0;            // by the others, so far
	std::int64_t soldOn = 0;  // the last day on which somebody bought something of the player's
	KEEPS(offers, lastId, shown, soldOn);

	MSG_RESP_AUCTION_LIST list(const Player&, const MSG_REQ_AUCTION_LIST&);
	// The player bids, or puts something up. False, and no change, when he can't.
	bool bid(Client&, int offer);
	bool sell(Client&, const MSG_REQ_AUCTION_SALE&);
	void outbid(Player&);             // others do, wherever he leads
	void pass(Client&, bool lively);  // as time goes by

private:
	void restock();
};
