// What the others do in the wars for galaxies.
#include "Wars.h"

#include <functional>
#include <set>

#include "ClientTest.h"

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
			std::set<int> held, enemies;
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
				held.insert(unions.galaxies.heldBy(id));
			}
			EXPECT_EQ(enemies.size(), 2u);
			EXPECT_EQ(held.size() > 1, victories > 0);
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
