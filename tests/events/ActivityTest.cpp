// What an activity's points and ranks are worth.
#include "../GameTest.h"
#include "content/MgrSetting.h"
#include "events/activity/MgrActivity.h"
#include "net/MsgReader.h"

namespace {

struct Activity : GameTest {
	Activity() { global->init(); }
	// Bound before the constructor's body calls init(), so the manager has to exist by then and
	// init() must not replace it.
	MgrActivity& activities = *g->_mgrActivity;
};

TEST_F(Activity, findsTheRewardOfARank) {
	constexpr struct {
		int rank, part;
		// The cases sit on the borders of the parts: 500 is still in 8 and 501 in 9. Ranks 0 and
		// 2001 lie outside and give -1, yet still get a title.
		const char* title;
	} ranks[] = {{0, -1, "0th"},    {1, 1, "1st"},     {3, 3, "3rd"},       {4, 4, "4th"},
	             {10, 4, "10th"},   {11, 5, "11th"},   {12, 5, "12th"},     {13, 5, "13th"},
	             {22, 5, "22nd"},   {111, 7, "111st"}, {200, 7, "200th"},   {201, 8, "201st"},
	             {500, 8, "500th"}, {501, 9, "501st"}, {2000, 9, "2000th"}, {2001, -1, "2001st"}};
	// The titles depend on the language, so the table holds for this one alone.
	ASSERT_EQ(g->_mgrSetting->getLanguageId(), 2);
	for (const auto& [rank, part, title] : ranks) {
		EXPECT_EQ(MgrActivity::getRewardIdxBySeqId(rank), part) << rank;
		EXPECT_EQ(MgrActivity::getActRankTitle(rank), title);
	}
}

TEST_F(Activity, readsRewards) {
	constexpr struct {
		// A record is kind, id and count. The kind decides the icon: the id itself for 1, -1 for
		// 13, and 0 for the unknown 99. A missing count reads as 0, and an empty record gives
		// zeros throughout.
		const char* record;
		int id, icon, count;
	} records[] = {{"1,101,20", 101, 101, 20},
	               {"31,9105,1", 9105, 9105, 1},
	               {"13,5000001,5", 5000001, -1, 5},
	               {"14,300,1", 300, 2103, 1},
	               {"99,5,1", 5, 0, 1},
	               {"7,100012", 100012, -1, 0},
	               {"", 0, 0, 0}};
	for (const auto& [record, id, icon, count] : records) {
		const ActRewardObj reward = MgrActivity::getRewardObjByCfgStr(record);
		EXPECT_EQ(std::tuple(reward.id, reward.icon, reward.count), std::tuple(id, icon, count)) << record;
	}
}

// Thresholds 50, 100, 200, ...
TEST_F(Activity, knowsWhatCanBeClaimed) {
	// Nothing can be claimed before an activity is chosen, however many points there are. The two
	// unknown ids that follow leave activity 3 in place.
	EXPECT_FALSE(activities.checkRewardNotify(1000));
	activities.setCurrentActivityId(3);
	activities.setCurrentActivityId(-1);
	activities.setCurrentActivityId(100000);
	ASSERT_TRUE(activities.getCurrentActivity());
	EXPECT_EQ(activities.getCurrentActivity()->id, 3);
	EXPECT_FALSE(activities.checkRewardNotify(49));
	EXPECT_TRUE(activities.checkRewardNotify(100));
	// Marks the first reward as taken. At 100 points the second is still open, so the notice
	// stays, while the third needs 200 and 199 won't do.
	activities.setActRewardFlag(1);
	EXPECT_TRUE(activities.checkRewardNotify(100));
	EXPECT_FALSE(activities.checkRewardAvailable(0, 100));
	EXPECT_TRUE(activities.checkRewardAvailable(1, 100));
	EXPECT_FALSE(activities.checkRewardAvailable(2, 199));
	activities.setActRewardFlag(65535);  // it is over
	EXPECT_FALSE(activities.checkRewardNotify(1000));
}

TEST_F(Activity, countsOnlyTheRanksThatCame) {
	MSG_RESP_ACTIVITYRANK page{};
	page.count = 10;
	// The message claims ten ranks but ends after two, and the list follows what arrived. A
	// negative count then empties it, dropping those two as well.
	endAfter(page, page.ranks, 2);
	activities.setActivityRankData(page);
	EXPECT_EQ(activities.getActivityRankData().size(), 2u);
	page.count = -1;
	activities.setActivityRankData(page);
	EXPECT_TRUE(activities.getActivityRankData().empty());
}

}  // namespace
