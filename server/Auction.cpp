/*
 * Runs the auction house of one player against invented rivals. All offers, his and theirs, lie in
 * one list, which is topped up when he asks to see it. A bid takes his diamonds at once and notes
 * the sum in the offer, so that it can be paid back when a rival goes higher. Offers end in a pass
 * over the list, after the third bid or when their time is up: each is settled and removed in the
 * same call, so that it is paid out once.
 */
#include "Auction.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "Answers.h"
#include "People.h"
#include "engine/core/Clock.h"
#include "events/auction/auctionPrices.h"
#include "pages.h"
#include "player/ItemTables.h"

namespace {

constexpr int diamondsOfChip = 5, feePercent = 5, lastBid = 3;
constexpr int tenMinutes = 600, minute = 60;

// What the others offer, one after another: equipment with its level, chips with their count.
constexpr struct {
	int kind, type, number;
} stock[] = {{ResEquip, 301001, 1},    {ResGodChip, 5000001, 3}, {ResEquip, 402001, 5},    {ResBossChip, 160001, 5},
             {ResEquip, 601002, 13},   {ResEquip, 503001, 10},   {ResGodChip, 5000004, 2}, {ResEquip, 304002, 20},
             {ResBossChip, 160002, 4}, {ResEquip, 403002, 15},   {ResEquip, 302001, 8},    {ResGodChip, 5000007, 1},
             {ResEquip, 604001, 6},    {ResBossChip, 160003, 3}, {ResEquip, 502002, 14},   {ResEquip, 303002, 16}};

// The last digit is the tier: equipment 402001 has quality 0, a boss's chip 160003 has 3. A god's
// chips go by groups instead: 5000001 gives 1, 5000004 gives 3 and 5000007 gives 4; none gives 2.
int qualityOf(const Auction::Offer& offer) {
	const int tier = offer.type % 10;
	if (offer.kind == ResEquip) return tier - 1;
	if (offer.kind == ResBossChip) return tier;
	constexpr int secondGroup = 5000004, thirdGroup = 5000007;
	return offer.type < secondGroup ? 1 : offer.type < thirdGroup ? 3 : 4;
}

// Two chips of 5000004 are worth 5 * 2 * 3 = 30 diamonds, five of 160001 just 5 * 5 = 25: quality
// doesn't count for a boss's chips.
int estimate(const Auction::Offer& offer) {
	if (offer.kind == ResEquip) return estimatedPrice(offer.type, offer.level);
	return diamondsOfChip * offer.count * (offer.kind == ResGodChip ? qualityOf(offer) : 1);
}

int categoryOf(const Auction::Offer& offer) {
	constexpr int godChips = 5, bossChips = 6;
	if (offer.kind == ResGodChip) return godChips;
	return offer.kind == ResBossChip ? bossChips : offer.type / 100000 - EquipFighter + 1;
}

// The three special lists are tested first, before the number is taken apart. Otherwise the
// hundreds are the category and the tens the quality: 530 is category 5 with quality 3, 590 is all
// of category 5, and 0 to 99 shows every offer.
bool isIn(const Auction::Offer& offer, int list, int player) {
	constexpr int anyQuality = 9;
	using Lists = MSG_REQ_AUCTION_LIST;
	if (list == Lists::outbid) return offer.wanted && offer.bidder != player;
	if (list == Lists::leading) return offer.bidder == player;
	if (list == Lists::own) return offer.seller == player;
	const int category = list / 100, quality = list / 10 % 10;
	return category == 0 || (category == categoryOf(offer) && (quality == anyQuality || quality == qualityOf(offer)));
}

AuctionItem rowOf(const Auction::Offer& offer, int player) {
	const auto left = static_cast<std::int32_t>(offer.endsAt - eng::wallSeconds());
	// The leader sees his own bid, anybody else what the next one would be, without the fee.
	const int price = offer.bidder == player ? offer.price : offer.nextPrice();
	return {offer.id, offer.kind, offer.type,   offer.count,  offer.level, {},
	        left,     {},         offer.seller, offer.bidder, price,       offer.bids};
}

// The price is raised before the bid is counted, because the first bid pays just the opening
// price: 100 stays 100, then come 110 and 121.
void raise(Auction::Offer& offer, int bidder) {
	offer.price = offer.nextPrice();
	offer.bidder = bidder;
	++offer.bids;
}

// What he paid comes back with its fee and is set to 0, so that it can't come back twice. The
// rival follows from the offer's id. Telling the game of the new diamonds is left to the caller.
void outbid(Player& player, Auction::Offer& offer) {
	player.diamond += std::exchange(offer.paid, 0);
	raise(offer, static_cast<int>(people[static_cast<std::size_t>(offer.id) % people.size()].id));
}

// ---- goods come and go

void give(Client& to, const Auction::Offer& goods) {
	Player& player = to.player;
	if (goods.kind == ResBossChip) {
		player.bossChips[goods.type] += goods.count;
		return to.send(player.bossChipList());
	}
	Props& item = player.give(static_cast<std::uint32_t>(goods.type), goods.count);
	if (goods.kind == ResGodChip) return to.send(player.chips());
	item.level = static_cast<std::uint16_t>(goods.level);
	item.exp = goods.exp;
	to.send(Player::changes({item}, PropsChange::add));
}

// Each takes the goods from the player. False when he can't give them away.

bool takeEquipment(Client& to, std::uint32_t id, Auction::Offer& goods) {
	Player& player = to.player;
	const Props* found = player.item(id);
	if (!found || found->resType != ResEquip || found->usedBy || found->lock > 0) return false;
	// A copy, because erasing makes the pointer invalid and the message still needs the item.
	const Props item = *found;
	goods.type = static_cast<int>(item.typeId);
	goods.level = item.level;
	goods.exp = item.exp;
	std::erase_if(player.items, [id](const Props& one) { return one.id == id; });
	to.send(Player::changes({item}, PropsChange::remove));
	return true;
}

bool takeGodChips(Client& to, int type, int count) {
	std::vector<Props>& items = to.player.items;
	const auto own = std::ranges::find(items, static_cast<std::uint32_t>(type), &Props::typeId);
	if (own == items.end() || own->resType != ResGodChip || count < 1 || count > own->count) return false;
	own->count -= count;
	// Sent while the entry still exists, so that a count of 0 can be in the list.
	to.send(to.player.chips());
	if (own->count < 1) items.erase(own);
	return true;
}

bool takeBossChips(Client& to, int type, int count) {
	const auto own = to.player.bossChips.find(type);
	if (own == to.player.bossChips.end() || count < 1 || count > own->second) return false;
	// Unlike a god's chips, an entry with 0 left stays. A later sale from it fails, since the
	// count must be at least 1.
	own->second -= count;
	to.send(to.player.bossChipList());
	return true;
}

bool take(Client& to, const MSG_REQ_AUCTION_SALE& request, Auction::Offer& goods) {
	goods.kind = request.resType;
	// For equipment the request's id means one item of the player's, for chips their type. Other
	// kinds end in false with nothing taken.
	if (goods.kind == ResEquip) return takeEquipment(to, static_cast<std::uint32_t>(request.id), goods);
	goods.type = request.id;
	goods.count = request.count;
	if (goods.kind == ResGodChip) return takeGodChips(to, goods.type, goods.count);
	return goods.kind == ResBossChip && takeBossChips(to, goods.type, goods.count);
}

// Somebody buys one thing a day from the player, if it isn't dear. What nobody wants comes back.
void settle(Client& to, const Auction::Offer& offer) {
	constexpr int sold = 27434, mostForPlayer = 50, diamonds = 1;
	Player& player = to.player;
	if (offer.bidder == player.id) return give(to, offer);
	if (offer.seller != player.id) return;
	// The price is tested first, so that a dear thing doesn't use up the day's one sale. At 51 it
	// comes back; at 50 it is sold, whether or not anybody has bid.
	if (offer.price > mostForPlayer || std::exchange(player.auction.soldOn, today()) == today()) return give(to, offer);
	player.mails.reward(sold, {diamonds, 0, offer.price, 0});
	to.send(player.news());
}

}  // namespace

// The others always have ten offers. Those that come together end one after another.
void Auction::restock() {
	constexpr int fromOthers = 10;
	const auto isTheirs = [](const Offer& offer) { return findPerson(static_cast<std::uint32_t>(offer.seller)); };
	const auto missing = fromOthers - static_cast<int>(std::ranges::count_if(offers, isTheirs));
	for (int i = 0; i < missing; ++i) {
		// The count of offers shown lives on between calls, so goods and sellers go round instead
		// of starting over.
		const auto& goods = stock[shown % std::size(stock)];
		Offer& offer = offers.emplace_back();
		offer.id = ++lastId;
		offer.kind = goods.kind;
		offer.type = goods.type;
		(goods.kind == ResEquip ? offer.level : offer.count) = goods.number;
		offer.price = estimate(offer);
		offer.seller = static_cast<int>(people[shown++ % people.size()].id);
		// When ten come together, the first ends after 10 minutes and the tenth after 1.
		offer.endsAt = eng::wallSeconds() + tenMinutes - i * minute;
	}
}

MSG_RESP_AUCTION_LIST Auction::list(const Player& player, const MSG_REQ_AUCTION_LIST& request) {
	restock();
	std::vector<AuctionItem> rows;
	for (const Offer& offer : offers)
		if (isIn(offer, request.list, player.id)) rows.push_back(rowOf(offer, player.id));
	MSG_RESP_AUCTION_LIST answer{};
	answer.list = request.list;
	answer.pages = pagesOf(rows);
	// Counts on at least one page even without rows, since clamp needs an upper bound that isn't
	// below the lower one.
	answer.page = std::clamp<int>(request.page, 0, answer.pages - 1);
	for (const AuctionItem& row : pageOf(rows, answer.page)) answer.items[answer.count++] = row;
	return answer;
}

bool Auction::bid(Client& to, int id) {
	Player& player = to.player;
	const auto offer = std::ranges::find(offers, id, &Offer::id);
	if (offer == offers.end() || offer->seller == player.id || offer->bidder == player.id) return false;
	const auto cost = static_cast<int>(priceWithFee(offer->nextPrice(), feePercent));
	if (player.diamond < cost) return false;
	player.diamond -= cost;
	raise(*offer, player.id);
	offer->wanted = true;
	offer->paid = cost;
	offer->paidAt = eng::wallSeconds();
	to.send(player.values());
	// A third bid ends the offer right here and removes it, so the iterator must not be used
	// afterwards. With false no rival answers in the same moment.
	pass(to, false);
	return true;
}

bool Auction::sell(Client& to, const MSG_REQ_AUCTION_SALE& request) {
	Offer goods;
	if (!take(to, request, goods)) return false;
	goods.id = ++lastId;
	goods.seller = to.player.id;
	goods.price = estimate(goods);
	goods.endsAt = eng::wallSeconds() + tenMinutes;
	offers.push_back(goods);
	return true;
}

void Auction::outbid(Player& player) {
	// The :: picks the function for a single offer, which this method's name hides.
	for (Offer& offer : offers)
		if (offer.bidder == player.id) ::outbid(player, offer);
}

// Only some offers are worth a second bid to the others.
void Auction::pass(Client& to, bool lively) {
	Player& player = to.player;
	const std::int64_t now = eng::wallSeconds();
	for (Offer& offer : offers) {
		offer.endsAt = std::min(offer.endsAt, now + tenMinutes);  // the clock may have been set back
		offer.paidAt = std::min(offer.paidAt, now);
		// A rival answers here on even ids, a minute after the player's bid at the earliest. On a
		// fresh offer the player makes the first bid, the rival the second, and the player's next
		// is the third, which wins.
		if (!lively || offer.bidder != player.id || offer.id % 2 || now < offer.paidAt + minute) continue;
		::outbid(player, offer);
		to.send(player.values());
	}
	const auto isOver = [now](const Offer& offer) { return offer.bids >= lastBid || now >= offer.endsAt; };
	for (const Offer& offer : offers)
		if (isOver(offer)) settle(to, offer);
	std::erase_if(offers, isOver);
}
