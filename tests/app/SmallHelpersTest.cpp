/*
 * Tests four small helpers: a loading bar that fills step by step, a stopwatch, text functions and
 * a callback that waits for several reports. The bar and the stopwatch move with the frames of the
 * stage, so they use the game fixture; the other two need no stage. Bars, stopwatches and waiting
 * callbacks are reached through shared instances or a number, so state can outlast a single call.
 */
#include <cstdlib>

#include "GameTest.h"
#include "app/utils/DLStringHelper.h"
#include "app/utils/DLTimerHelper.h"
#include "app/utils/LoadingBarUtils.h"
#include "app/utils/WaitingTodoObj.h"

namespace {

class BarTest : public GameTest {
protected:
	BarTest() {
		run(make<SceneRoot>());
		bar = LoadingBar::create("UI/UI_Login_Logo.png");
	}
	~BarTest() override { LoadingBarUtils::purgeInstance(); }
	void play(float from, float target, int step) {
		bar->setPercent(from);
		LoadingBarUtils::getInstance()->play(
		    bar, target, nullptr, [this](LoadingBar*) { ++ends; }, 0.01f, step);
	}
	Ptr<LoadingBar> bar;
	int ends = 0;
};

TEST_F(BarTest, StartsOverBeyondItsEndsAndArrives) {
	// A bar starts over at 100 and the last step is cut short. From 95 to 103 the step of 10
	// becomes 8 and the bar shows 3; from 30 down to -40 it takes 7 frames and shows 60.
	const struct {
		float from, target;
		int step, frames;
		float end;
	} cases[] = {{0, 250, 10, 25, 50},
	             {95, 103, 10, 1, 3},
	             {20, 50.5f, 10, 4, 50.5f},
	             {30, -40, 10, 7, 60},
	             {0, 3, 0, 3, 3}};  // a step of 0 would never arrive
	for (const auto& [from, target, step, frames, end] : cases) {
		ends = 0;
		play(from, target, step);
		stage->step(frames);
		EXPECT_FLOAT_EQ(bar->percent(), end);
		EXPECT_EQ(ends, 0);
		stage->step(5);
		EXPECT_EQ(ends, 1) << target;
	}
}

TEST_F(BarTest, StoppedItJumpsToItsEndAndTellsNobody) {
	play(0, 250, 1);
	stage->step(5);
	LoadingBarUtils::getInstance()->stop();
	// At a step of 1 the way to 250 takes 250 frames, so a bar still playing would have told its
	// end by now.
	stage->step(300);
	EXPECT_EQ(bar->percent(), 50);
	EXPECT_EQ(ends, 0);
}

TEST_F(BarTest, StopwatchKeepsItsStartUnlessRestarted) {
	DLTimerHelper* watch = DLTimerHelper::getInstance(18);
	EXPECT_TRUE(watch->startRecording(false));
	stage->step(150);
	EXPECT_FALSE(DLTimerHelper::getInstance(18)->startRecording(false));
	EXPECT_EQ(watch->getDurationInSecond(), 2);
	EXPECT_TRUE(watch->startRecording(true));
	EXPECT_EQ(watch->getDurationInSecond(), 0);
	watch->stopRecording();
	stage->step(150);
	EXPECT_EQ(watch->getDurationInSecond(), 0);
}

TEST(DLStringHelper, TellsTimesAndReplaces) {
	EXPECT_EQ(DLStringHelper::getTimeHMSBySeconds(3725), "01:02:05");
	EXPECT_EQ(DLStringHelper::getTimeHMSBySeconds(360000), "100:00:00");
	EXPECT_EQ(DLStringHelper::getTimeHMSBySeconds(-5), "00:00:00");
	// The format gives local time, so the zone must be set before the call: 86400 is midnight only
	// in UTC.
	setenv("TZ", "UTC", 1);
	EXPECT_EQ(DLStringHelper::timestampToFormatString(86400, "%Y.%m.%d %H:%M"), "1970.01.02 00:00");

	EXPECT_EQ(DLStringHelper::replaceStr("a\\nb\\nc", "\\n", "\n"), "a\nb\nc");
	EXPECT_EQ(DLStringHelper::replaceStr("a-b", "-"), "ab");
	// The new text isn't searched again, or this would never end.
	EXPECT_EQ(DLStringHelper::replaceStr("aa", "a", "aa"), "aaaa");
	EXPECT_EQ(DLStringHelper::replaceStr("aa", "", "b"), "aa");
}

TEST(WaitingTodoObj, RunsOnceWhenAllIsReportedAndMayWaitAgain) {
	std::string done;
	const auto both = WaitingTodoFirst | WaitingTodoSecond;
	WaitingTodoObj::DoSomething(33, WaitingTodoFirst);  // nothing waits yet: lost
	WaitingTodoObj::Init(
	    33, [&] { done += "replaced "; }, WaitingTodoFirst);
	WaitingTodoObj::Init(
	    33,
	    [&, mine = std::string("a text too long to lie in the function itself")] {
		    // This replaces the very function that is running. Its long text must still be there
		    // for the line below, so the running function has to outlive its place under 33.
		    WaitingTodoObj::Init(
		        33, [&] { done += "next "; }, WaitingTodoFirst);
		    done += mine.substr(0, 2);
	    },
	    both);
	WaitingTodoObj::DoSomething(33, WaitingTodoFirst);
	EXPECT_EQ(done, "");
	WaitingTodoObj::DoSomething(33, WaitingTodoSecond);
	EXPECT_EQ(done, "a ");
	WaitingTodoObj::DoSomething(33, WaitingTodoFirst);
	WaitingTodoObj::DoSomething(33, WaitingTodoFirst);
	EXPECT_EQ(done, "a next ");
}

}  // namespace
