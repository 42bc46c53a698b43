// Lamp week at the stand-in, over the days of two weeks.
#include "LampWeek.h"

#include <gtest/gtest.h>

#include "Mailbox.h"
#include "SetClock.h"

namespace {

struct LampWeekTest : testing::Test, SetClock {
	LampWeekTest() : SetClock(0) {}

	// The first one is a Monday.
	void goTo(int day) {
		now = 1704038400 + day * 86400;
		week.beginDay(mails);
	}
	std::vector<int> diamonds() const {
		std::vector<int> paid;
		for (const EmailContent& mail : mails.of(MailSystem)) paid.push_back(mail.attachments[0].count);
		return paid;
	}

	LampWeek week;
	Mailbox mails;
};

TEST_F(LampWeekTest, paysTheRankOnSundayAndBeginsAnewOnMonday) {
	goTo(0);
	EXPECT_EQ(week.id, 1);
	EXPECT_EQ(week.place(), 13);
	EXPECT_TRUE(week.collect(StageWon, 80));
	EXPECT_FALSE(week.collect(LotteryDraw, 1));
	EXPECT_EQ(week.points, 800);
	EXPECT_EQ(week.place(), 1);  // the others fly on until Saturday
	goTo(5);
	EXPECT_TRUE(diamonds().empty());
	goTo(6);
	EXPECT_FALSE(week.collect(StageWon, 1));
	EXPECT_EQ(week.points, 800);  // the ranking can still be seen
	EXPECT_EQ(diamonds(), std::vector{30});
	week.claimed = 3;
	goTo(7);
	EXPECT_EQ(diamonds(), std::vector{30});
	EXPECT_EQ(week.id, 2);
	EXPECT_EQ(week.points + static_cast<int>(week.claimed), 0);
}

TEST_F(LampWeekTest, paysWhoComesBackLater) {
	goTo(2);
	week.collect(EndlessStage, 150);  // the fourth from below in the end
	goTo(15);
	EXPECT_EQ(diamonds(), std::vector{10});
	goTo(29);  // he had no points
	EXPECT_EQ(diamonds(), std::vector{10});
}

}  // namespace
