/*
 * Checks how actions change a node frame by frame. A test hands actions to a node, lets the stage
 * take frames of 1/60 second, and compares the node's fields or the recorded calls with what the
 * durations demand. Handing over an action changes nothing yet; the next pass carries it out.
 * Actions can be joined, eased, repeated, reversed or moved to another runner, and the later tests
 * change nodes and actions from inside a running pass.
 */
#include "StageTest.h"

namespace {

struct ActionsTest : StageTest {
	Node* node = addNode();
};

// Tells what the game's own actions see of themselves.
struct Blink : TimedAct {
	using TimedAct::TimedAct;
	Act* clone() const override { return new Blink(*this); }
	// The three values tell the cases apart: 128 on the way, 255 when the action knows that it is
	// done, and 0 if t reaches 1 without isDone() saying so.
	void update(float t) override { target()->opacity = isDone() ? 255 : t < 1 ? 128 : 0; }
};

}  // namespace

TEST_F(ActionsTest, NothingRunsInsideTheStartingCall) {
	bool called = false;
	node->run(act::call([&] { called = true; }));
	// Even a move of no duration waits for the pass, so the position is still untouched after this
	// call.
	node->run(act::moveTo(0, {5, 5}));
	EXPECT_FALSE(called);
	EXPECT_EQ(node->pos, Vec2{});
	stage.step();
	EXPECT_TRUE(called);
	EXPECT_EQ(node->pos, (Vec2{5, 5}));
}

TEST_F(ActionsTest, MovesAddUp) {
	node->run(act::moveBy(1, {60, 0}));
	node->run(act::moveBy(0.5f, {0, 30}));
	// Half a second brings the first move half its 60 and the second its whole 30. Each adds its
	// own share, so neither overwrites the other.
	stage.step(30);
	EXPECT_NEAR(node->pos.x, 30, 0.01);
	EXPECT_NEAR(node->pos.y, 30, 0.01);
	stage.step(30);
	EXPECT_NEAR(node->pos.x, 60, 0.01);
	EXPECT_FALSE(node->moving());
}

TEST_F(ActionsTest, AnActionAloneEndsExactlyOnItsTarget) {
	node->pos = {0.1f, 0.7f};
	// From 350 to 10 the shorter way is 20 degrees upwards. Halfway, after 12 of 24 frames, the
	// node stands at 360, and at the end it must read 10 and not 370.
	node->rotation = 350;
	node->rotY = -10;
	node->run(act::jumpTo(0.3f, {33.3f, 1e-3f}, 50, 2));
	node->run(act::turnBy(0.4f, 0, 100, 0));
	node->run(act::rotateTo(0.4f, 10));
	node->run(act::scaleTo(0.4f, 0.3f, -1));
	node->run(act::fadeTo(0.4f, 0));
	node->run(act::tintTo(0.4f, colour::orange));
	stage.step(12);
	EXPECT_NEAR(node->rotation, 360, 0.1);  // the shorter way
	stage.step(12);
	// Compared without tolerance: the last update has to land on the target itself, not on a sum
	// of rounded steps.
	EXPECT_EQ(node->pos, (Vec2{33.3f, 1e-3f}));
	EXPECT_EQ(node->rotation, 10);
	EXPECT_EQ(node->rotY, 90);
	EXPECT_EQ(node->scaleX, 0.3f);
	EXPECT_EQ(node->scaleY, -1);
	EXPECT_EQ(node->opacity, 0);
	EXPECT_EQ(node->tint, colour::orange);
}

TEST_F(ActionsTest, EasesFollowTheirCurves) {
	using act::Ease;
	// With rate 2, easing in gives 0.5 * 0.5 = 0.25 and easing out gives the root of 0.25, which
	// is 0.5. The back curves leave the range from 0 to 1 on purpose.
	const struct {
		Ease ease;
		float rate, at, expected;
	} cases[] = {
	    {Ease::in, 2, 0.5f, 0.25f},
	    {Ease::out, 2, 0.25f, 0.5f},
	    {Ease::in, 1, 0.5f, 0.5f},
	    {Ease::bounceOut, 1, 0.25f, 0.4727f},
	    {Ease::bounceOut, 1, 0.5f, 0.7656f},
	    {Ease::bounceIn, 1, 0.5f, 0.2344f},
	    {Ease::backOut, 1, 0.5f, 1.0877f},
	    {Ease::backInOut, 1, 0.25f, -0.0997f},
	    {Ease::backInOut, 1, 0.75f, 1.0997f},
	};
	for (const auto& c : cases) {
		Node* moved = addNode();
		moved->run(act::ease(c.ease, act::moveBy(2, {1, 0}), c.rate));
		// The move takes 2 seconds, or 120 frames, so 0.25 is reached after 30 frames. The 120
		// frames that follow run past the end, where x must be exactly 1.
		stage.step(static_cast<int>(c.at * 120));
		EXPECT_NEAR(moved->pos.x, c.expected, 1e-3) << static_cast<int>(c.ease) << " at " << c.at;
		stage.step(120);
		EXPECT_EQ(moved->pos.x, 1);
	}
}

TEST_F(ActionsTest, OwnActionsSeeTheirEndAlsoWhenEased) {
	Node* eased = addNode();
	node->run(act::own<Blink>(0.1f));
	eased->run(act::ease(act::Ease::in, act::own<Blink>(0.1f), 2));
	// 0.1 seconds are six frames. After five t is still below 1, and the sixth is the last for
	// both, the eased one included.
	stage.step(5);
	EXPECT_EQ(node->opacity, 128);
	stage.step();
	EXPECT_EQ(node->opacity, 255);
	EXPECT_EQ(eased->opacity, 255);
}

TEST_F(ActionsTest, SequencesReadTheirStartWhenTheyGetThere) {
	std::string order;
	const auto letter = [&](char c) { return act::call([&order, c] { order += c; }); };
	// The group lasts as long as its longest member, 12 frames, and only then comes the 'a'. The
	// repeated part takes another 12.
	node->run(act::seq({act::all({act::delay(0.1f), act::moveBy(0.2f, {10, 0})}), letter('a'),
	                    act::times(2, act::seq({act::moveBy(0.1f, {10, 0}), letter('b')})), letter('c')}));
	stage.step(12);
	EXPECT_EQ(order, "a");
	// Moved back between two steps of the sequence. The two moves still to come start from here
	// and end at 20; a start read in advance would miss this reset.
	node->pos = {};
	stage.step(12);
	EXPECT_EQ(order, "abbc");
	EXPECT_NEAR(node->pos.x, 20, 0.01);
}

TEST_F(ActionsTest, ReversedActionsLeadBack) {
	Ptr<Act> way =
	    act::seq({act::moveBy(0.1f, {10, 0}), act::all({act::rotateBy(0.1f, 90), act::moveBy(0.1f, {0, 5})})});
	// The reverse plays the parts last to first: turn and rise are undone together, then the move
	// along x.
	node->run(act::seq({way, way->reverse()}));
	stage.step(12);
	EXPECT_NEAR(node->pos.x, 10, 0.01);
	EXPECT_NEAR(node->rotation, 90, 0.01);
	stage.step(12);
	EXPECT_NEAR(node->pos.length(), 0, 0.01);
	EXPECT_NEAR(node->rotation, 0, 0.01);
	// A moveTo names only its goal and not where it came from, so there is no reverse to give.
	EXPECT_EQ(act::moveTo(1, {})->reverse(), nullptr);
}

// Homing missiles fly in short legs, each started by the end of the last one: they must not lose speed by it.
TEST_F(ActionsTest, LegsStartedByAnEndUseTheTimeLeftOver) {
	// A frame is longer than a leg of 0.01 seconds, so some frames must finish more than one. One
	// second holds 100 legs of 8, which is 800; one leg a frame would reach only 480.
	std::function<void()> leg = [&] { node->run(act::seq({act::moveBy(0.01f, {8, 0}), act::call([&] { leg(); })})); };
	leg();
	stage.step(60);
	EXPECT_NEAR(node->pos.x, 800, 1);
}

TEST_F(ActionsTest, LoopsWithoutLengthRunOnceAPass) {
	int chases = 0, rounds = 0;
	std::function<void()> chase = [&] {
		++chases;
		node->run(act::seq({act::moveTo(0, node->pos), act::call([&] { chase(); })}));
	};
	// The first chase is this direct call, and each of the ten passes adds one, hence 11. Were the
	// new action run in the same pass, the chain would never end.
	chase();
	node->run(act::forever(act::call([&] { ++rounds; })));
	stage.step(10);
	EXPECT_EQ(chases, 11);
	EXPECT_EQ(rounds, 10);
}

TEST_F(ActionsTest, StoppedFromInsideNothingFurtherRuns) {
	int after = 0;
	const auto count = [&] { ++after; };
	// Stopping inside a group must silence the rest of the group as well as what follows it in the
	// sequence.
	node->run(act::seq({act::all({act::call([&] { node->stopActions(); }), act::call(count)}), act::call(count)}));
	node->run(act::call(count));
	node->after(0, count);
	node->stopActions();
	node->run(act::seq({act::call([&] { node->stopActions(); }), act::call(count)}));
	node->run(act::call(count));
	// Due after two frames, well within the five below, but stopActions() in the first pass drops
	// this too.
	node->after(0.02f, count);
	stage.step(5);
	EXPECT_EQ(after, 0);

	Act* kept = act::moveBy(1, {1, 0});
	node->run(kept);
	// Running an action that already runs gives back a separate one. Stopping that copy leaves the
	// first going, and the delay is reached by its tag 7.
	Act* copy = node->run(kept);
	node->run(act::delay(1), 7);
	node->stopAction(copy);
	EXPECT_TRUE(node->moving());
	node->stopAction(kept);
	node->stopTag(7);
	EXPECT_FALSE(node->moving());
}

TEST_F(ActionsTest, ANodeMayGoInItsOwnCallback) {
	Ptr<Act> shared = act::seq({act::removeSelf(), act::callNode([](Node* gone) { gone->name = "still here"; })});
	Node* others[] = {addNode(), addNode()};
	node->run(shared);
	others[0]->run(act::call([&] { others[1]->removeFromParent(); }));
	// The first of the two removes the second earlier in the same pass, so this call must be
	// skipped.
	others[1]->run(act::call([] { FAIL() << "it was removed before its turn"; }));
	stage.step(3);
	EXPECT_EQ(scene->children().size(), 1u);
}

TEST_F(ActionsTest, ActionsWaitOffStageAndWhilePausedButNotWhileHidden) {
	Ptr<Node> other = make<Node>();
	other->run(act::moveBy(0.1f, {6, 0}));
	stage.step(10);
	EXPECT_EQ(other->pos.x, 0);
	other->visible = false;
	scene->add(other);
	stage.step(2);
	// With false the action is kept with the time it has used: 2 of 6 frames before, the other 4
	// after adding and resuming.
	other->removeFromParent(false);
	stage.step(10);
	EXPECT_NEAR(other->pos.x, 2, 0.01);
	scene->add(other);
	other->pause();
	stage.step(10);
	EXPECT_NEAR(other->pos.x, 2, 0.01);
	other->resume();
	stage.step(10);
	EXPECT_EQ(other->pos.x, 6);
}

TEST_F(ActionsTest, ASecondRunnerHasItsOwnTime) {
	Ptr<Ticker> slow = make<Ticker>();
	Ptr<ActionRunner> runner = make<ActionRunner>();
	slow->timeScale = 0.5f;
	// The runner gets its time from a ticker at half speed, which is itself driven by the stage's
	// ticker.
	slow->eachFrame(runner, [&](float dt) { runner->update(dt); });
	stage.ticker().eachFrame(slow, [&](float dt) { slow->update(dt); });
	Node* other = addNode();
	other->useActions(runner);
	node->useActions(runner);
	node->run(act::moveBy(1, {60, 0}));
	stage.step(30);
	// 30 frames at half speed are 0.25 seconds, or 15 units. The tolerance also takes in 14.5, one
	// slowed frame less.
	EXPECT_NEAR(node->pos.x, 14.5, 0.6);

	// Both calls are stopped before the runner is let go, because the frame function reaches it
	// through this very variable.
	stage.ticker().stop(slow);
	slow->stop(runner);
	node->stopActions();
	other->useActions(nullptr);  // leaves a gap before the node
	runner = nullptr;            // its nodes go back to the stage's
	node->pos = {};
	node->run(act::moveBy(1, {60, 0}));
	// Back at full speed, the same 30 frames now bring 30 units.
	stage.step(30);
	EXPECT_NEAR(node->pos.x, 30, 0.01);
	stage.actions().stopAll();
	EXPECT_FALSE(node->moving());
}
