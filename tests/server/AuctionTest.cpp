// The stand-in server's auction house: what bids cost and win, and what becomes of the player's own goods.
#include <set>

#include "ClientTest.h"
#include "player/ItemTables.h"

namespace {

using Lists = MSG_REQ_AUCTION_LIST;
constexpr int bossChip = 16, gatekeeperChip = 160001;

struct AuctionOfServer : ClientTest {
	MSG_RESP_AUCTION_LIST list(int code) { return player.auction.list(player, Lists(code)); }
	int countOf(std::uint32_t type) const {
		return static_cast<int>(std::ranges::count(player.items, type, &Props::typeId));
	}
	void pass(int seconds, bool lively = false) {
		now += seconds;
		player.auction.pass(client, lively);
	}
	bool sell(int id, int count, int kind) { return player.auction.sell(client, {id, count, kind}); }
};

TEST_F(AuctionOfServer, theThirdBidDecides) {
	const AuctionItem dart = list(Lists::goods).items[0];
	EXPECT_EQ(int{dart.typeId}, 301001);
	EXPECT_EQ(int{dart.price}, 21);
	const int before = countOf(301001);
	player.diamond = 22;
	EXPECT_FALSE(player.auction.bid(client, dart.id));
	player.diamond = 23;
	EXPECT_TRUE(player.auction.bid(client, dart.id));
	EXPECT_EQ(player.diamond, 0);
	player.diamond = 100;
	EXPECT_FALSE(player.auction.bid(client, dart.id));  // over himself
	EXPECT_EQ(int{list(Lists::leading).count}, 1);

	player.auction.outbid(player);
	EXPECT_EQ(player.diamond, 123);
	EXPECT_EQ(int{list(Lists::leading).count}, 0);
	ASSERT_EQ(int{list(Lists::outbid).count}, 1);
	EXPECT_EQ(int{list(Lists::outbid).items[0].price}, 25);
	EXPECT_EQ(countOf(301001), before);
	EXPECT_TRUE(player.auction.bid(client, dart.id));
	EXPECT_EQ(player.diamond, 123 - 27);
	EXPECT_EQ(countOf(301001), before + 1);
	EXPECT_FALSE(player.auction.bid(client, dart.id));
}

TEST_F(AuctionOfServer, theEndDecidesAndTheOthersOfferMore) {
	const AuctionItem dart = list(Lists::goods).items[0];
	const int before = countOf(301001);
	EXPECT_TRUE(player.auction.bid(client, dart.id));
	pass(599);
	EXPECT_EQ(countOf(301001), before);
	pass(1);
	EXPECT_EQ(countOf(301001), before + 1);
	std::set<int> ids;
	const auto goods = list(Lists::goods);
	for (const AuctionItem& item : goods.items) ids.insert(item.id);
	EXPECT_EQ(ids.size(), 10u);
	EXPECT_FALSE(ids.contains(dart.id));
}

TEST_F(AuctionOfServer, endsInTimeAfterTheClockWasSetBack) {
	const int before = countOf(301001);
	EXPECT_TRUE(player.auction.bid(client, list(Lists::goods).items[0].id));
	pass(-3600);
	pass(600);
	EXPECT_EQ(countOf(301001), before + 1);
}

TEST_F(AuctionOfServer, othersBidAgainAfterAMinute) {
	const auto goods = list(Lists::goods);
	player.diamond = 500;
	for (int i = 0; i < 2; ++i) EXPECT_TRUE(player.auction.bid(client, goods.items[i].id));
	pass(59, true);
	EXPECT_EQ(int{list(Lists::leading).count}, 2);
	pass(1, true);
	EXPECT_EQ(int{list(Lists::leading).count}, 1);
	EXPECT_EQ(int{list(Lists::outbid).count}, 1);
}

TEST_F(AuctionOfServer, listsByCategoryAndQuality) {
	const struct {
		int code;
		std::set<int> types;
	} cases[] = {{190, {301001, 304002}}, {110, {304002}},         {490, {601002}}, {500, {}},
	             {510, {5000001}},        {690, {160001, 160002}}, {-5000, {}}};
	for (const auto& [code, types] : cases) {
		const auto answer = list(code);
		std::set<int> found;
		for (int i = 0; i < answer.count; ++i) found.insert(answer.items[i].typeId);
		EXPECT_EQ(found, types) << code;
	}
}

TEST_F(AuctionOfServer, buysOneCheapThingADayAndReturnsTheOthers) {
	constexpr int cheap = 901, dear = 902, more = 903;
	for (const int id : {cheap, dear, more}) player.put(id, id == dear ? 304002 : 302001).level = id == dear ? 20 : 3;
	const int halberds = countOf(302001);
	for (const int id : {cheap, dear, more}) EXPECT_TRUE(sell(id, 1, ResEquip));
	EXPECT_EQ(countOf(302001), halberds - 2);
	EXPECT_EQ(int{list(Lists::own).count}, 3);
	EXPECT_FALSE(player.auction.bid(client, list(Lists::own).items[0].id));
	pass(600);
	EXPECT_EQ(countOf(302001), halberds - 1);
	EXPECT_EQ(player.items.back().level, 3);
	EXPECT_EQ(countOf(304002), 1);
	ASSERT_EQ(player.mails.of(MailSystem).size(), 1u);
	EXPECT_EQ(int{player.mails.of(MailSystem)[0].attachments[0].count}, 35);
}

TEST_F(AuctionOfServer, sellsOnlyWhatThePlayerCanSpare) {
	player.put(901, 302001).lock = 1;
	player.put(902, 302001).usedBy = 2;
	player.give(5000001, 3);
	player.bossChips[gatekeeperChip] = 2;
	const struct {
		int id, count, kind;
		bool sold;
	} cases[] = {{901, 1, ResEquip, false},
	             {902, 1, ResEquip, false},
	             {4711, 1, ResEquip, false},
	             {5000001, 0, ResGodChip, false},
	             {5000001, -1, ResGodChip, false},
	             {5000001, 4, ResGodChip, false},
	             {5000001, 3, ResGodChip, true},
	             {5000001, 1, ResGodChip, false},
	             {gatekeeperChip, 3, bossChip, false},
	             {gatekeeperChip, 2, bossChip, true},
	             {gatekeeperChip, 1, bossChip, false},
	             {100011, 1, ResMaterial, false}};
	for (const auto& [id, count, kind, sold] : cases) EXPECT_EQ(sell(id, count, kind), sold) << id << " x" << count;
	EXPECT_EQ(countOf(5000001), 0);
}

}  // namespace
