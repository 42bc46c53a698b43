// The effects of a fight, and the pool that lends them and all others their nodes.
#include <set>

#include "GameTest.h"
#include "app/frame/LayerBase.h"
#include "content/MgrAnimation.h"
#include "fight/MgrEffect.h"
#include "fight/NodePool.h"

namespace {

constexpr char skeletonName[] = "Effect_101";

struct EffectLayer : LayerBase {
	EffectLayer() : LayerBase(TypeLayerEffect) {}
};

class EffectTest : public GameTest {
protected:
	EffectTest() {
		run(make<SceneRoot>());
		g->init();
		g->_mgrAnimation->init();
		g->_mgrEffect->init();
		layer = make<EffectLayer>();
		stage->running()->add(layer);
	}
	~EffectTest() override { g->_mgrEffect->resetEffect(); }

	void play(int frames) {
		for (int i = 0; i < frames; ++i) {
			g->_mgrEffect->onUpdateEnd(1 / 60.0f);
			stage->step();
		}
	}
	Skeleton* take() {
		g->_mgrAnimation->findById(60101);
		return dynamic_cast<Skeleton*>(g->_nodePool->getObject(PooledSkeleton, skeletonName, 2));
	}

	Ptr<Node> layer;
};

TEST_F(EffectTest, ReturnedNodesComeBackAsNew) {
	Skeleton* const used = take();
	const auto looks = [](const Skeleton* node) {
		return std::tuple(node->pos.x, node->anchor.y, node->scaleX, node->scaleY, node->rotation, node->opacity,
		                  node->tint.g, node->visible, node->userData, node->children().size(), node->movement());
	};
	const auto fresh = looks(used);
	const Ptr<ActionRunner> slow = make<ActionRunner>();  // which nobody drives
	int told = 0;
	const auto tell = [&] { ++told; };

	layer->add(used);
	used->useActions(slow);
	used->run(act::call(tell));
	used->updateOn(true);
	used->after(0.1f, tell);
	used->onMovement([&](auto...) { ++told; });
	used->play("Stand");
	used->pausePlay();
	used->pause();
	used->still(true);
	used->add(make<Node>());
	used->pos = {30, 40};
	used->anchor = {0, 0};
	used->scaleX = 0.3f;
	used->rotation = 90;
	used->opacity = 0;
	used->tint = {255, 0, 0};
	used->userData = 7;
	g->_nodePool->returnObject(skeletonName, used);
	EXPECT_FALSE(used->parent());

	take();
	ASSERT_EQ(take(), used) << "the one that has been free for longest comes first";
	EXPECT_EQ(looks(used), fresh);
	layer->add(used);
	used->play("Stand");
	used->run(act::moveTo(0.1f, {100, 0}));
	stage->step(200);
	EXPECT_EQ(used->pos.x, 100) << "it should move by the stage's clock again";
	EXPECT_FALSE(used->isPlaying()) << "it should have played to its end";
	EXPECT_EQ(told, 0);
}

TEST_F(EffectTest, PoolTakesBackOnceAndOnlyItsOwn) {
	Skeleton* const lent = take();
	const Ptr<Node> stranger = Skeleton::create(skeletonName);
	g->_nodePool->returnObject(skeletonName, stranger);
	g->_nodePool->returnObject(skeletonName, lent);
	g->_nodePool->returnObject(skeletonName, lent);
	const std::set<Node*> taken{take(), take(), take(), take()};
	EXPECT_EQ(taken.size(), 4u);
	EXPECT_FALSE(taken.contains(stranger));

	EXPECT_FALSE(g->_nodePool->getObject(PooledSkeleton, "NoSuchThing", 5));
	EXPECT_FALSE(g->_nodePool->getObject(PooledSprite, "NoSuchThing.png", 5));
}

TEST_F(EffectTest, EmptiedPoolTakesItsNodesOffTheStage) {
	Skeleton* const lent = take();
	layer->add(lent);
	g->_nodePool->releaseAllData();
	EXPECT_TRUE(layer->children().empty());
}

TEST_F(EffectTest, TellsOnceWhenAnEffectHasPlayed) {
	std::string told;
	EXPECT_TRUE(g->_mgrEffect->createEffect(101, {10, 20}, [&] { told += "boom "; }));
	EXPECT_TRUE(g->_mgrEffect->createEffectByParam(101, {}, InfoEffectExParam{7, 30}, [&](int id, float x) {
		told += std::to_string(id) + "@" + std::to_string(static_cast<int>(x));
	}));
	EXPECT_FALSE(g->_mgrEffect->createEffect(999, {}, [&] { told += "never"; }));
	play(1);
	ASSERT_EQ(layer->children().size(), 2u);
	EXPECT_EQ(layer->children().front()->pos, (Vec2{10, 20}));
	EXPECT_EQ(told, "");
	play(200);
	EXPECT_EQ(told, "boom 7@30");
	EXPECT_TRUE(layer->children().empty());
}

TEST_F(EffectTest, LeavesTheFightWithoutTellingAnybody) {
	int told = 0;
	g->_mgrEffect->createEffect(101, {}, [&] { ++told; });
	play(1);
	g->_mgrEffect->createEffect(101, {}, [&] { ++told; });
	g->_mgrEffect->resetEffect();
	EXPECT_TRUE(layer->children().empty());
	play(200);
	EXPECT_EQ(told, 0);
}

// Three ways to slide, drawn by lot; without a plane the one that follows it stays.
TEST_F(EffectTest, SlidingWarningTellsWhereItStandsAtItsEnd) {
	std::map<int, float> ends;
	for (int id = 1; id <= 30; ++id)
		g->_mgrEffect->createEffectByParam(ID_DEFFECT_MOVEENEMYRANDOM, {}, InfoEffectExParam{id, 5},
		                                   [&](int who, float x) { ends[who] = x; });
	play(600);
	ASSERT_EQ(ends.size(), 30u);
	int left = 0, right = 0, stays = 0;
	for (const auto& [id, x] : ends) {
		++(x < 0 ? left : x > 0 ? right : stays);
		EXPECT_LE(std::abs(x), 315);
	}
	EXPECT_TRUE(left && right && stays) << left << ' ' << right << ' ' << stays;
}

TEST_F(EffectTest, ShakesEndWhereTheSceneRests) {
	Node* const scene = stage->running();
	const Vec2 rest = scene->pos = {stage->design().width / 2, stage->design().height / 2};
	bool moved = false;
	for (int frame = 0; frame < 200; ++frame) {
		if (frame == 0 || frame == 5) g->_mgrEffect->createEffect(111, {});
		play(1);
		moved |= scene->pos != rest;
	}
	EXPECT_TRUE(moved);
	EXPECT_EQ(scene->pos, rest);
}

}  // namespace
