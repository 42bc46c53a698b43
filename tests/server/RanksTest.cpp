// The world ranking at the stand-in: who tries for the player's place as the days pass.
#include "ClientTest.h"
#include "net/messages/RankRecords.h"

namespace {

struct RanksTest : ClientTest {
	RanksTest() { client.known = true; }
	static constexpr std::uint32_t bex = 101, wim = 105, vesna = 112;

	void beginDay() {
		now += 86400;
		defendPlace(player);
	}
	int linesUnread() {
		player.chat.pass(client, false);
		return player.chat.unread();
	}
	const std::uint32_t own = static_cast<std::uint32_t>(player.id);
	std::vector<std::uint32_t>& players = player.worldRank.players;
};

TEST_F(RanksTest, whoIsStrongerTakesThePlaceAndThenLeavesTimeToTakeItBack) {
	players = {own, vesna, wim, bex};
	beginDay();
	EXPECT_EQ(players, (std::vector{vesna, own, wim, bex}));
	EXPECT_EQ(player.worldRank.honour, 24 * 5);  // of his day on the first place
	EXPECT_EQ(linesUnread(), 1);
	beginDay();
	EXPECT_EQ(players, (std::vector{vesna, own, wim, bex}));
	answer(client, MSG_REQ_RANK(0));
	beginDay();
	EXPECT_EQ(players, (std::vector{vesna, wim, own, bex}));
}

TEST_F(RanksTest, aStrongPlaneOrBossDefendsThePlace) {
	player.enlist(3004, 30);
	players = {own, bex};
	for (int day = 0; day < 30; ++day) beginDay();
	EXPECT_EQ(players, (std::vector{own, bex}));

	player.bosses.clear();
	for (const int part : {304003, 404003, 504003, 604003}) {
		Props& worn = player.give(part);
		worn.level = 30;
		player.equip(worn, 1);
	}
	players = {own, vesna};
	for (int day = 0; day < 5; ++day) beginDay();
	EXPECT_EQ(players, (std::vector{own, vesna}));
}

TEST_F(RanksTest, nobodyTriesBeforeThePlayerHasSeenTheRankingNorFromAboveHim) {
	beginDay();
	EXPECT_TRUE(players.empty());
	players = {vesna, own};
	beginDay();
	EXPECT_EQ(players, (std::vector{vesna, own}));
	EXPECT_EQ(linesUnread(), 0);
}

TEST_F(RanksTest, aClockThatWasSetBackTakesNoHonour) {
	constexpr int hour = 3600;
	answer(client, MSG_REQ_RANK(0));
	const int before = player.honor;
	now -= 10 * hour;
	answer(client, MSG_REQ_RANK(0));
	EXPECT_EQ(player.honor, before);
	now += hour;
	answer(client, MSG_REQ_RANK(0));
	EXPECT_GT(player.honor, before);
}

}  // namespace
