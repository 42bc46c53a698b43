// What the others do in the wars for galaxies.
#include "Wars.h"

#include <functional>
#include <set>

#include "ClientTest.h"
#include "World.h"
#include "net/messages/RaidRecords.h"
#include "pvp/MgrBattlePVP.h"

namespace {

constexpr int minute = 60, hour = 3600, day = 24 * hour;

struct WarsTest : ClientTest {
	Union& own() { return *unions.of(player); }
	bool mayFight() {  // for what somebody holds
		return std::ranges::any_of(unions.galaxies.all,
		                           [&](auto& galaxy) { return galaxy.holder && mayAttack(own(), galaxy); });
	}
	void play(
	    int seconds, const std::function<void()>& eachMinute = [] {}) {
		for (int i = 0; i < seconds; i += minute, now += minute) {
			unions.pass(client, true);
			eachMinute();
		}
	}
};

// An hour a day, with three victories if he takes part.
TEST_F(WarsTest, aMemberMeetsOneEachDay) {
	for (const int id : {1, 2, 3}) {
		for (const int victories : {0, 3}) {
			SCOPED_TRACE("union " + std::to_string(id) + ", victories " + std::to_string(victories));
			unions = {};
			player.unionId = 0;
			ASSERT_EQ(unions.join(player, id), 0);
			std::set<int> enemies;
			for (int i = 0; i < 14; ++i, now += day - hour) {
				int left = victories;
				bool open = false;
				play(hour, [&] {
					open |= mayFight();
					for (const auto& [enemy, since] : own().wars) enemies.insert(enemy);
					for (Galaxy& galaxy : unions.galaxies.all)
						if (left && mayAttack(own(), galaxy)) endAttack(unions, own(), player.name, galaxy, left-- > 0);
				});
				EXPECT_TRUE(open) << "day " << i;
			}
			EXPECT_EQ(enemies.size(), 2u);
			constexpr std::uint32_t taken = 7;  // which is left to him
			EXPECT_EQ(std::ranges::count(own().news, taken, &Union::Event::kind) > 0, victories > 0);
			EXPECT_GE(std::ranges::max(unions.galaxies.all, {}, &Galaxy::level).level, 3);
			EXPECT_EQ(own().news.size(), 50u);
		}
	}
}

TEST_F(WarsTest, aLeaderMeetsOneNowAndThenAndKeepsTheGalaxyThatHeRepairs) {
	unions.found(player).energy = 5000;
	Galaxy& galaxy = *unions.galaxies.find(1);
	for (const int expected : {0, 3}) {
		int days = 0;
		for (int i = 0; i < 9; ++i, now += day - hour) {
			bool open = false;
			play(hour, [&] { open |= mayFight(); });
			days += open;
			own().repair(galaxy, player.name);
		}
		EXPECT_EQ(days, expected);
		galaxy.holder = own().id;
	}
	EXPECT_EQ(own().energy, 3500);
	unions.galaxies.find(3)->holder = own().id;  // Night Shift's only one; there still is a free one
	now += day;
	play(minute);
	EXPECT_EQ(unions.galaxies.heldBy(own().id), 2);
	EXPECT_EQ(unions.galaxies.find(2)->holder, 2);
}

// Though its answer is lost, and the server begins anew.
TEST_F(WarsTest, aVictoryCountsOnce) {
	client.known = true;
	unions.found(player);
	answer(client, MSG_REQ_JOIN_PVP(RaidUnionWar, 1));
	answer(client, MSG_REQ_PVP_BATTLE(RaidUnionWar, 0));
	MSG_REQ_SYNC_PVP_BATTLE beaten;
	beaten.event = RaidBossBeaten;
	MSG_REQ_QUIT_PVP end;
	beaten.battleId = end.battleId = player.raid.battle;
	answer(client, beaten);
	answer(client, end);
	EXPECT_EQ(unions.galaxies.find(1)->durability, 500);

	World kept, again;
	kept.player = player;
	kept.unions = unions;
	ASSERT_TRUE(recall(again, textOf(kept)));
	player = again.player;
	unions = again.unions;
	answer(client, end);
	EXPECT_EQ(unions.galaxies.find(1)->durability, 500);
}

TEST_F(WarsTest, aUnionHoldsNoMoreThanItsLevelAllows) {
	unions.found(player);
	for (const int id : {1, 2})
		for (int i = 0; i < 2; ++i) endAttack(unions, own(), player.name, *unions.galaxies.find(id), true);
	EXPECT_EQ(unions.galaxies.find(1)->holder, own().id);
	EXPECT_EQ(unions.galaxies.find(2)->holder, 0);
}

TEST_F(WarsTest, whatAGalaxyMadeBeforeHeJoinedIsNotHis) {
	unions.join(player, 1);
	Galaxy& orchard = *unions.galaxies.find(4);
	EXPECT_EQ(orchard.yield(), 0);
	now += hour + hour / 2;
	EXPECT_EQ(orchard.collect(), 1);
	now += hour / 2;
	EXPECT_EQ(orchard.collect(), 1);  // half of it was there before
	EXPECT_EQ(orchard.collect(), 0);
}

// A day begins once, however the clock jumps, and a war doesn't wait for the time in which it was declared.
TEST_F(WarsTest, aClockThatJumpsBringsNothing) {
	unions.join(player, 1);
	play(hour);
	const auto donations = [&] { return std::ranges::count(own().news, 17u, &Union::Event::kind); };
	ASSERT_EQ(donations(), 2);
	now += 10 * day;
	play(minute);
	EXPECT_EQ(donations(), 4);
	now -= 40 * day;
	play(hour);
	EXPECT_EQ(donations(), 4);
	for (const auto& [enemy, since] : own().wars) EXPECT_EQ(ageOfWar(own(), enemy), 0);
	EXPECT_GT(unions.galaxies.find(4)->yield(), 0);
	now += day;
	play(hour);
	EXPECT_EQ(donations(), 6);
}

}  // namespace
