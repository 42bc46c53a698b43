// The weeks of the endless mode at the stand-in, as the days pass.
#include <gtest/gtest.h>

#include "People.h"
#include "SetClock.h"
#include "World.h"

namespace {

struct EndlessWeekTest : testing::Test, SetClock {
	EndlessWeekTest() : SetClock(0) {}

	// The first one is a Monday. Each time the server has begun again.
	void goTo(int day) {
		now = 1704038400 + day * 86400;
		World again;
		recall(again, textOf(world));
		world = again;
		world.player.beginDay();
	}

	World world;
	Player& player = world.player;
};

TEST_F(EndlessWeekTest, paysWhoHasFlownOnMondayAndOnlyOnce) {
	constexpr int none = 99;
	goTo(3);
	player.endlessWeek.best = 75000;
	goTo(6);
	EXPECT_EQ(player.weekPlace, none);
	goTo(7);
	EXPECT_EQ(player.weekPlace, 4);  // Vesna, Zita and Hale have flown better
	EXPECT_EQ(player.weekGold, 2000);
	goTo(14);  // he hasn't flown, nor taken his gold
	EXPECT_EQ(player.weekPlace, 4);
	EXPECT_EQ(player.weekGold, 2000);
	player.endlessWeek.best = 10;
	goTo(21);
	EXPECT_EQ(player.weekGold, 2000 + 1000);
}

TEST_F(EndlessWeekTest, paysOneWeekAfterManyAndNothingWhenTheClockIsSetBack) {
	goTo(3);
	player.endlessWeek.best = 10;
	goTo(400);
	EXPECT_EQ(player.weekPlace, 13);
	EXPECT_EQ(player.weekGold, 1000);
	player.endlessWeek.best = 10;
	goTo(5);
	goTo(12);
	EXPECT_EQ(player.weekGold, 1000);
}

TEST_F(EndlessWeekTest, theOthersGrowByAHundredthADayUpToHalfAsMuchAgain) {
	const Person& bex = people.front();
	constexpr std::pair<int, int> forces[] = {{100, 4000}, {101, 4040}, {110, 4400}, {150, 6000},
	                                          {300, 6000}, {0, 4000},   {110, 4400}};
	for (const auto& [day, force] : forces) {
		goTo(day);
		EXPECT_EQ(player.forceOf(bex), force) << "on day " << day;
	}
}

}  // namespace
