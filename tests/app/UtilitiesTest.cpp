/*
 * Tests helpers that need no running stage: random numbers, an interval timer, geometry, splitting
 * of texts, and actions that count or throw. Actions are started and stepped by hand, so their
 * results depend on the given times alone. The clock is replaced only for the seeded random
 * numbers.
 */
#include <gtest/gtest.h>

#include "app/utils/ContourUtils.h"
#include "app/utils/IntervalTimer.h"
#include "app/utils/NumberActs.h"
#include "app/utils/RectEx.h"
#include "app/utils/getRand.h"
#include "app/utils/uiText.h"

namespace {

struct FixedClock : Clock {
	std::int64_t seconds = 0;
	std::int64_t wallMicros() override { return seconds * 1000000; }
	std::int64_t steadyMicros() override { return 0; }
};

TEST(Utilities, RandomNumbersKeepTheirSequenceAndRange) {
	FixedClock clock;
	useClock(&clock);
	EXPECT_EQ(getRand(100, true), 0);  // the state goes from 0 to 1
	// The largest unsigned 32-bit number, so the seed is tried at the edge of its range.
	clock.seconds = 4294967295;
	EXPECT_EQ(getRand(100, true), 96);
	// The clock lives on this function's stack and must be let go before it ends.
	useClock(nullptr);

	// getRandRge() leaves its upper end out, so 5 to 5 is empty and gives 0. getRangRandom()
	// includes it, so 4 to 4 gives 4.
	EXPECT_EQ(getRandRge(5, 5), 0);
	EXPECT_EQ(getRandRge(7, 3), 0);
	EXPECT_EQ(getRangRandom(4, 4), 4);
	EXPECT_EQ(getRangRandom(4, 3), 0);
	bool highest = false;
	for (int i = 0; i < 200; ++i) {
		const int open = getRandRge(3, 5), closed = getRangRandom(3, 5);
		EXPECT_TRUE(open == 3 || open == 4);
		EXPECT_TRUE(closed >= 3 && closed <= 5);
		highest |= closed == 5;
	}
	EXPECT_TRUE(highest);
}

TEST(Utilities, TheTimerDropsWhatIsOver) {
	IntervalTimer timer(1);
	EXPECT_FALSE(timer.isTime(0.6f));
	EXPECT_TRUE(timer.isTime(0.6f));
	// The second call reached 1.2 and the 0.2 was dropped. Had it been kept, 0.9 would make 1.1
	// and be true. The interval of 0.5 given next stays for the last call, which reaches it
	// exactly.
	EXPECT_FALSE(timer.isTime(0.9f));
	EXPECT_TRUE(timer.isTime(0, 0.5f));
	EXPECT_TRUE(timer.isTime(0.5f));
}

TEST(Utilities, ALineMeetsTheFirstEdgeInOrder) {
	const RectEx rect(0, 0, 10, 10);
	// The order is that of the edges in calcIntersect(), with the top one last. The line from {5,
	// -5} also crosses the bottom edge, which is switched off, so the answer is {5, 10}.
	constexpr bool onlyTop[] = {false, false, false, true};
	const struct {
		Vec2 a, b;
		bool meets;
		Vec2 at;
	} cases[] = {
	    {{-5, 5}, {15, 5}, true, {0, 5}}, {{15, 5}, {-5, 5}, true, {0, 5}},  // the left edge from both sides
	    {{5, 5}, {5, 15}, true, {5, 10}}, {{2, 2}, {8, 8}, false, {}},
	    {{-5, 0}, {15, 0}, true, {0, 0}},  // along the bottom: a side edge is touched
	};
	for (const auto& c : cases) {
		Vec2 at;
		EXPECT_EQ(rect.calcIntersect(at, c.a, c.b), c.meets);
		EXPECT_EQ(at, c.at);
	}
	Vec2 at;
	EXPECT_FALSE(rect.calcIntersect(at, {-5, 5}, {15, 5}, onlyTop));
	EXPECT_TRUE(rect.calcIntersect(at, {5, -5}, {5, 15}, onlyTop));
	EXPECT_EQ(at, (Vec2{5, 10}));
}

TEST(Utilities, HitAreasAndAngles) {
	EXPECT_EQ(getRatioSize({60, 300}), (Size{10, 260}));
	EXPECT_EQ(getRatioSize({300, 150}), (Size{280, 20}));
	EXPECT_EQ(getRatioSize({250, 250}), (Size{40, 40}));
	EXPECT_EQ(getRatioSize({}), (Size{10, 10}));

	Rect rect{1, 2, 3, 4};
	EXPECT_FALSE(ContourUtils::calcContourRect(rect, std::vector<Vec2>{}));
	EXPECT_FALSE(ContourUtils::calcContourRect(rect, nullptr));
	EXPECT_EQ(rect, (Rect{1, 2, 3, 4}));
	// The box runs from -3 to 5 and from -6 to 4, hence 8 by 10.
	EXPECT_TRUE(ContourUtils::calcContourRect(rect, {{-3, 4}, {5, -6}, {0, 0}}));
	EXPECT_EQ(rect, (Rect{-3, -6, 8, 10}));

	EXPECT_EQ(GetAngles({3, 3}, {3, 3}), 0);
	// Zero points to the left and the angle grows clockwise, with y upwards.
	const struct {
		Vec2 to;
		float degrees;
	} ways[] = {{{-1, 0}, 0}, {{0, 1}, 90}, {{1, 0}, 180}, {{0, -1}, 270}};
	for (const auto& way : ways) EXPECT_NEAR(GetAngles({}, way.to), way.degrees, 0.001f);
}

TEST(Utilities, SplitsTextsWithAllTheirPieces) {
	using Pieces = std::vector<std::string>;
	EXPECT_EQ(uiGlobalStringSplit("a, b", ","), (Pieces{"a", " b"}));
	EXPECT_EQ(uiGlobalStringSplit("a,,b,", ","), (Pieces{"a", "", "b", ""}));
	EXPECT_EQ(uiGlobalStringSplit("", ","), (Pieces{""}));
	EXPECT_EQ(uiGlobalStringSplit("a,b", ""), (Pieces{"a,b"}));
}

// What a text shows while an action runs on it, a quarter of its time after the other.
std::vector<std::string> shown(TimedAct* act) {
	const Ptr<TextBox> text = make<TextBox>();
	act->start(text);
	std::vector<std::string> texts;
	for (int i = 1; i <= 4; ++i) {
		act->step(act->duration() / 4);
		texts.push_back(text->text());
	}
	releaseWaiting();
	return texts;
}

TEST(Utilities, NumbersCountOnTheScreen) {
	using Texts = std::vector<std::string>;
	EXPECT_EQ(shown(ActionTextNumTo::create(1, 0, 100, 200)), (Texts{"25/200", "50/200", "75/200", "100/200"}));
	// The values 7.5 and 2.5 are cut, not rounded. LabelChange below cuts too but stays at 1 or
	// more, even when it counts to 0.
	EXPECT_EQ(shown(ActionTextNumTo::create(1, 10, 0)), (Texts{"7", "5", "2", "0"}));
	EXPECT_EQ(shown(LabelChange::create(1, 3, 0)), (Texts{"2", "1", "1", "1"}));
}

TEST(Utilities, ThrownThingsFall) {
	const Ptr<Node> node = make<Node>();
	// The height is 20 + 100t - 100t²: 20 again after one second, -180 after two.
	auto* fall = CParabolaMove::create({10, 20}, 30, 100, -200, 2);
	fall->start(node);
	fall->step(1);
	EXPECT_EQ(node->pos, (Vec2{40, 20}));
	fall->step(1);
	EXPECT_EQ(node->pos, (Vec2{70, -180}));
	releaseWaiting();
}

}  // namespace
