// Callbacks that do anything to any node, themselves included: every enter has its exit, and nobody is called who has
// gone. The sanitizers see the rest.
#include <functional>
#include <random>

#include "StageTest.h"
#include "engine/input/TouchRouter.h"

namespace {

// Keeps its own record of being entered: std::exchange hands back the old value, so a second
// enter, an exit without an enter and a death while entered all fail. act runs last, since it may
// change the tree at once.
struct Restless : Widget {
	std::function<void()> act;
	bool entered = false;

	~Restless() override { EXPECT_FALSE(entered); }
	void onEnter() override {
		EXPECT_FALSE(std::exchange(entered, true));
		Widget::onEnter();
		act();
	}
	void onExit() override {
		EXPECT_TRUE(std::exchange(entered, false));
		Widget::onExit();
		act();
	}
	void update(float) override {
		EXPECT_TRUE(entered);
		act();
	}
};

class TurmoilTest : public StageTest {
protected:
	int below(unsigned count) { return static_cast<int>(random() % count); }
	float moment() { return static_cast<float>(below(4)) * 0.01f; }

	Node* fresh() {
		Restless* node = make<Restless>();
		node->act = act;
		node->touchEnabled = true;
		node->setSize({400, 400});
		node->onTouch([this](Object*, TouchEventType) { act(); });
		nodes.emplace_back(node);
		return node;
	}
	// The walk up from parent refuses a node that would end up inside itself, which would close
	// the tree into a ring.
	void put(Node* node, Node* parent) {
		for (const Node* above = parent; above; above = above->parent())
			if (above == node) return;
		node->removeFromParent(below(2));
		// Leaving may run callbacks that have put the node elsewhere, so its parent is asked for
		// again.
		if (!node->parent()) parent->add(node, below(3) - 1);
	}
	// Ends although it calls itself: a draw asks for two thirds of a further act on average.
	Act* anAct() {
		switch (below(6)) {
			case 0: return act::moveBy(moment(), {1, 1});
			case 1: return act::removeSelf();
			case 2: return act::seq({act::delay(moment()), act::call(act)});
			case 3: return act::all({anAct(), anAct()});
			case 4: return act::forever(anAct());
			default: return act::times(below(3), anAct());
		}
	}

	std::mt19937 random;
	std::vector<Ptr<Node>> nodes;
	int depth = 0;
	const std::function<void()> act = [this] {
		if (depth > 2 || below(3) == 0) return;
		++depth;
		// These Ptr copies keep both nodes alive while a deed drops them from nodes or from the
		// tree.
		const Ptr<Node> one = nodes[below(nodes.size())], other = nodes[below(nodes.size())];
		// The last deed spares the front node and, at 20 nodes or fewer, everybody: it then erases
		// a null Ptr, which matches nothing. So nodes isn't empty while deeds run, and below()
		// doesn't divide by zero.
		const std::function<void()> deeds[] = {
		    [&] { put(below(2) && nodes.size() < 40 ? fresh() : one.get(), other); },
		    [&] { one->removeFromParent(below(2)); },
		    [&] { one->removeAll(below(2)); },
		    [&] { one->run(anAct(), below(2)); },
		    [&] { below(2) ? one->stopActions() : one->stopTag(1); },
		    [&] { one->updateOn(below(2)); },
		    [&] { below(2) ? one->after(moment(), act) : one->every("t", moment(), [this](float) { act(); }); },
		    [&] { below(2) ? one->stopTimer("t") : notice::forget(one); },
		    [&] { below(3) ? one->resume() : one->pause(); },
		    [&] { notice::observe(one, "news", [this](Object*) { act(); }); },
		    [&] { notice::post("news"); },
		    [&] {
			    stage.touches().touch(static_cast<TouchEventType>(below(4)), {300, 600}, below(2));
		    },
		    [&] { std::erase(nodes, nodes.size() > 20 && one != nodes.front() ? one : Ptr<Node>()); },
		};
		deeds[below(std::size(deeds))]();
		--depth;
	};
};

}  // namespace

TEST_F(TurmoilTest, CallbacksMayDoAnythingToAnybody) {
	for (unsigned seed = 1; seed <= 300 && !HasFailure(); ++seed) {
		SCOPED_TRACE(seed);
		random.seed(seed);
		fresh();
		for (int frame = 0; frame < 300; ++frame) {
			if (!nodes.front()->running()) put(nodes.front(), scene);
			for (int deeds = below(5); deeds > 0; --deeds) act();
			stage.step();
		}
		// Makes act return at once, so that the exits below set off nothing and nobody picks from
		// the emptied nodes.
		depth = 9;  // rest
		scene->removeAll();
		for (const Ptr<Node>& node : std::exchange(nodes, {})) node->removeAll();
		stage.step();
		depth = 0;
	}
}
