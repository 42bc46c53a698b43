/*
 * Checks calls that come by time: named timers, one-off delays, updates of nodes, and the ticker
 * that serves plain objects. The tests count calls over a known number of frames of 1/60 second.
 * They also start, stop and still things in the middle of a pass, where the rule is that additions
 * wait for the next pass while stops count at once.
 */
#include "StageTest.h"

namespace {

struct TimersTest : StageTest {
	Node* node = addNode();
};

struct Updated : Node {
	int updates = 0, stopAt = 0;
	void update(float dt) override {
		Node::update(dt);
		// With stopAt at 0 this never matches, since the count is already 1 when first compared.
		if (++updates == stopAt) updateOn(false);
	}
};

}  // namespace

TEST_F(TimersTest, RepeatedCallsDoNotDrift) {
	const struct {
		float seconds;
		// 180 frames are three seconds. An interval of 0.025 is one and a half frames, so the
		// remainder must be carried over to reach 120 calls. One of 0.001 is shorter than a frame
		// and is called once a frame, hence 180.
		int frames, calls;
	} cases[] = {{1, 180, 3}, {0.5f, 180, 6}, {0.05f, 180, 60}, {0.025f, 180, 120}, {0.001f, 180, 180}};
	for (const auto& c : cases) {
		Node* timed = addNode();
		int calls = 0;
		float total = 0;
		timed->every("count", c.seconds, [&](float sinceLast) {
			++calls;
			total += sinceLast;
		});
		stage.step(c.frames);
		EXPECT_EQ(calls, c.calls) << c.seconds;
		EXPECT_NEAR(total, 3, 0.02) << c.seconds;
		timed->removeFromParent();
	}
}

TEST_F(TimersTest, StartingARunningTimerRestartsIt) {
	int calls = 0;
	const auto count = [&](float) { ++calls; };
	node->every("roll", 0.1f, count);
	stage.step(5);
	// The timer needs six frames. Started again after five, it has to wait six more, so the next
	// five bring no call.
	node->every("roll", 0.1f, count);
	stage.step(5);
	EXPECT_EQ(calls, 0);
	stage.step(1);
	EXPECT_EQ(calls, 1);
	node->every("roll", 0.1f, [&](float) {
		++calls;
		// A timer may stop itself in its own call; the 20 frames therefore add just one.
		node->stopTimer("roll");
	});
	stage.step(20);
	EXPECT_EQ(calls, 2);
}

TEST_F(TimersTest, WhatIsScheduledInAPassRunsInTheNext) {
	std::string order;
	Node* later = addNode();
	// Gives this node a timer beforehand, so it is already known when the pass begins. The call
	// added to it during that pass must wait all the same.
	later->every("old", 10, [](float) {});
	node->after(0, [&] {
		order += 'a';
		later->after(0, [&] { order += 'b'; });
	});
	stage.step();
	EXPECT_EQ(order, "a");
	stage.step();
	EXPECT_EQ(order, "ab");
}

TEST_F(TimersTest, TimersAndUpdatesFollowTheirNode) {
	Ptr<Updated> updated = make<Updated>();
	int calls = 0;
	updated->updateOn(true);
	updated->every("t", 0.001f, [&](float) { ++calls; });
	stage.step(3);
	EXPECT_EQ(updated->updates + calls, 0);
	scene->add(updated);
	stage.step(3);
	// With false the timer and the update are kept but rest while the node is away: three frames
	// before and three after make 6.
	updated->removeFromParent(false);
	stage.step(3);
	scene->add(updated);
	stage.step(3);
	EXPECT_EQ(updated->updates, 6);
	EXPECT_EQ(calls, 6);
	updated->stopAt = 7;
	stage.step(3);
	EXPECT_EQ(updated->updates, 7);
	// Without false both are dropped for good, so adding the node again brings no more calls.
	updated->removeFromParent();
	scene->add(updated);
	stage.step(3);
	EXPECT_EQ(updated->updates, 7);
	EXPECT_EQ(calls, 9);
}

TEST_F(TimersTest, AStillSubtreeGetsNoPasses) {
	struct Busy : Node {  // moves in every way there is
		bool init() override {
			updateOn(true);
			advanceOn(true);  // as skeletons and layout animations do
			every("t", 0.001f, [this](float) { ++passes; });
			run(act::forever(act::seq({act::delay(0.01f), act::call([this] { ++passes; })})));
			return true;
		}
		void update(float) override { ++passes; }
		void advance(float) override { ++passes; }
		int passes = 0;
	};
	Busy *below = make<Busy>(), *shown = make<Busy>();
	addNode(node)->add(below);
	node->add(shown);
	const auto passes = [&](Busy* busy) {
		busy->passes = 0;
		stage.step(6);
		return busy->passes;
	};
	const int all = passes(below);
	// Four kinds of pass over six frames make at least 24. The action loops faster than the frames
	// and may add more.
	EXPECT_GE(all, 24);

	node->still(true);
	Busy* late = make<Busy>();
	// Added after the subtree was stilled, and still all the same. Only awake(true) exempts a node
	// from it.
	node->add(late);
	shown->awake(true);
	EXPECT_EQ(passes(below), 0);
	EXPECT_EQ(passes(late), 0);
	EXPECT_EQ(passes(shown), all);
	node->still(false);
	EXPECT_EQ(passes(below), all);

	node->after(0, [&] { node->still(true); });  // in the middle of a pass
	bool went = false;
	// Waits in the same pass as the call that stills the node, and must not run any more.
	node->after(0, [&] { went = true; });
	stage.step(2);
	EXPECT_FALSE(went);
}

TEST_F(TimersTest, TheTickerServesObjectsThatAreNoNodes) {
	Object clock, other;
	std::string order;
	Ticker& ticker = stage.ticker();
	// Lower numbers go first: the 'a' with the default comes before the 'b' with 1.
	ticker.eachFrame(
	    &clock, [&](float) { order += 'b'; }, 1);
	ticker.eachFrame(&other, [&](float) {
		order += 'a';
		// Adds a second call for the same object instead of replacing the first. It starts with
		// the next pass, hence "ab" and then "abn".
		if (order.size() < 3)
			ticker.eachFrame(
			    &clock, [&](float) { order += 'n'; }, 2);
	});
	stage.replace(make<SceneRoot>());
	stage.step(2);
	EXPECT_EQ(order, "ababn");
	// Takes away both calls of the clock, whatever their numbers.
	ticker.stop(&clock);
	stage.step();
	EXPECT_EQ(order, "ababna");
	// At -1 it comes before the other object and stops it within the same pass, so no 'a' is
	// added.
	ticker.eachFrame(
	    &clock, [&](float) { ticker.stop(&other); }, -1);
	stage.step();
	EXPECT_EQ(order, "ababna");
	ticker.stop(&clock);
}
