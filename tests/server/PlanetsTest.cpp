// What happens on the player's planets while he is away.
#include <gtest/gtest.h>

#include "People.h"
#include "Player.h"
#include "SetClock.h"

namespace {

struct PlanetsTest : testing::Test, SetClock {
	PlanetsTest() {
		player.city = 4;
		player.energy = 3000;
	}

	Player player = newPlayer();
};

TEST_F(PlanetsTest, produceForEightHours) {
	player.enlist(1001, 1);
	const MSG_RESP_BOSSBUILD_LIST list = player.planets.list(player);
	ASSERT_EQ(int{list.buildCount}, 1);
	EXPECT_EQ(int{list.builds[0].boss}, 1001);
	now += 3600;
	EXPECT_EQ(player.planets.gather(player, 0), 90);
	EXPECT_EQ(player.planets.gather(player, 0), 0);
	now += 100 * 3600;
	EXPECT_EQ(player.planets.gather(player, 1), 725);
	EXPECT_EQ(player.planets.gather(player, 2), 0);  // still locked
}

TEST_F(PlanetsTest, keepWhatThePlayerHasNoRoomFor) {
	player.enlist(1001, 1);
	player.planets.list(player);
	now += 3600;
	player.energy = player.energyStore() - 60;
	EXPECT_EQ(player.planets.gather(player, 0), 60);
	player.energy = 0;
	EXPECT_EQ(player.planets.gather(player, 0), 30);
}

TEST_F(PlanetsTest, whoWasBeatenStrikesBackOnce) {
	player.grudges.bear(101);
	EXPECT_EQ(player.grudges.due(), nullptr);
	now += 600;
	ASSERT_EQ(player.grudges.due(), findPerson(101));
	EXPECT_EQ(player.grudges.due(), nullptr);
}

TEST_F(PlanetsTest, aRaidTakesATenthUnlessABossIsStronger) {
	player.enlist(1001, 1);
	raidPlayer(player, *findPerson(101));
	EXPECT_EQ(player.energy, 2700);
	EXPECT_EQ(player.armoury, 4);
	EXPECT_EQ(int{player.boss(1001)->damage}, 10);

	player.enlist(1001, 9);
	raidPlayer(player, *findPerson(101));
	EXPECT_EQ(player.energy, 2700);
	EXPECT_EQ(player.armoury, 4);
	EXPECT_EQ(player.news().raids, 2);
	EXPECT_EQ(player.mails.of(MailRaid)[0].GetPvpContent().kind, 1);

	EXPECT_FALSE(repairBosses(player, 9 * 3600));
	EXPECT_EQ(int{player.boss(1001)->damage}, 1);
	EXPECT_TRUE(repairBosses(player, 3600));
}

// Else raids would cost the rich more than they bring.
TEST_F(PlanetsTest, aRaidTakesNoMoreThanOneOnTheRaiderBrings) {
	player.energy = 50000;
	raidPlayer(player, *findPerson(101));
	EXPECT_EQ(player.energy, 49600);
}

TEST_F(PlanetsTest, onlyTheLastFiftyRaidsAreReported) {
	player.mails.giveAction(*findPerson(101), 5);
	for (int i = 0; i < 60; ++i) raidPlayer(player, *findPerson(i < 11 ? 101 : 102));
	const std::vector<EmailContent> reports = player.mails.of(MailRaid);
	ASSERT_EQ(reports.size(), 50u);
	EXPECT_EQ(reports.back().target, 101);
	EXPECT_EQ(reports[48].target, 102);
	EXPECT_EQ(player.mails.of(MailAction).size(), 1u);
}

}  // namespace
