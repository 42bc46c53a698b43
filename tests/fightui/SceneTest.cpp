// The scene of a fight without a battle: its layers, who holds them, the pause screen and the sky.
#include <SDL_mixer.h>

#include <cmath>

#include "GameTest.h"
#include "app/scenes/SceneFight.h"
#include "content/MgrMap.h"
#include "equipPlane.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/FightLayers.h"
#include "fightui/LayerBg.h"
#include "fightui/LayerPlane.h"
#include "fightui/LayerStop.h"

namespace {

// Builds the scene of a fight with an equipped plane and steps it far enough to load its layers.
// Most tests put a Fly on a layer and ask whether it is still updated, which shows whether that
// layer runs or stands still. A Hold stops the layers, and the pause screen does the same until
// its countdown ends. The others watch the shaking, the change of planes and the moving sky frame
// by frame.
class SceneTest : public GameTest {
protected:
	SceneTest() {
		run(make<SceneRoot>());
		g->init();
		g->initPart();
		equipPlane();
		g->_dataPlayer->setSceneKind(InFight);
		stage->replace(SceneFight::create());
		stage->step(40);
	}

	// Something that lives on a layer.
	struct Fly : Node {
		// Without updateOn() the stage wouldn't call update(), and moves() would say false even in
		// a running fight.
		bool init() override {
			updateOn(true);
			return true;
		}
		void update(float) override { ++steps; }
		bool moves(Stage& stage) {
			const int before = steps;
			stage.step(2);
			return steps > before;
		}
		int steps = 0;
	};
	// The layer takes the new node, so the pointer is good as long as that layer keeps it.
	template <class Layer>
	Fly* fly() {
		Fly* made = make<Fly>();
		findScreen<Layer>()->add(made);
		return made;
	}
};

TEST_F(SceneTest, StandsStillUntilTheLastLetsGo) {
	ASSERT_GT(SceneFight::running()->loadStep(), 15);
	Fly* enemy = fly<LayerEnemy>();
	{
		// Two holds overlap: dropping one leaves the other in force, and the end of the block
		// releases that one too.
		Hold dialog, other;
		dialog.take();
		other.take();
		EXPECT_TRUE(SceneFight::held());
		EXPECT_FALSE(enemy->moves(*stage));
		other.drop();
		EXPECT_FALSE(enemy->moves(*stage));
	}
	EXPECT_FALSE(SceneFight::held());
	EXPECT_TRUE(enemy->moves(*stage));
}

TEST_F(SceneTest, WhatHoldsItToBeSeenGoesOnUnlessADialogComes) {
	Fly *enemy = fly<LayerEnemy>(), *friendly = fly<LayerPlane>();
	Hold arrival, dialog;
	// Names a node that may go on moving while the rest stands still.
	arrival.take(friendly);
	EXPECT_TRUE(friendly->moves(*stage));
	EXPECT_FALSE(enemy->moves(*stage));
	dialog.take();
	EXPECT_FALSE(friendly->moves(*stage));
	dialog.drop();
	EXPECT_TRUE(friendly->moves(*stage));
	// Once the arrival is over its exception has to go as well, or the plane would fly on under
	// the next dialog.
	arrival.drop();
	dialog.take();
	EXPECT_FALSE(friendly->moves(*stage));
}

TEST_F(SceneTest, AHoldMayOutliveItsFight) {
	Hold late;
	late.take();
	stage->replace(SceneFight::create());
	stage->step(40);
	EXPECT_FALSE(SceneFight::held());
	// This hold belongs to the fight before. Dropping it mustn't disturb the count of the new one,
	// and taken again it holds the fight that runs now.
	late.drop();
	late.take();
	EXPECT_TRUE(SceneFight::held());
}

TEST_F(SceneTest, ShakesItsFightersAndComesToRest) {
	LayerEnemy& enemies = *findScreen<LayerEnemy>();
	LayerBg& sky = *findScreen<LayerBg>();
	const Vec2 skyPlace = sky.pos;
	SceneFight::running()->doVibration();
	float furthest = 0;
	for (int frame = 0; frame < 8; ++frame) {
		// Neither starts the shaking anew nor prolongs it: after 8 frames the layer is back at
		// exactly 0.
		if (frame == 4) SceneFight::running()->doVibration();  // changes nothing
		stage->step();
		furthest = std::max(furthest, enemies.pos.length());
		EXPECT_EQ(sky.pos.y, skyPlace.y);
	}
	EXPECT_GT(furthest, 20);
	EXPECT_EQ(enemies.pos.length(), 0);
	stage->step();
	EXPECT_EQ(enemies.pos.length(), 0);
}

TEST_F(SceneTest, ThePauseEndsAfterOneCountdown) {
	LayerStop& pause = *findScreen<LayerStop>();
	const auto goOn = [&] {
		const auto& button = pause.ui<Button>("Panel_Buttom2>Button_GiveUpLevel");
		probe.tap(button.toWindow(button.box().middle()));
	};
	const auto& countdown = pause.ui<Layout>("Panel_Countdown");
	Fly* enemy = fly<LayerEnemy>();
	ASSERT_FALSE(pause.visible);

	pause.setShow(true);
	stage->step(30);
	audio::open();
	goOn();
	// A second tap during the countdown mustn't start another, so there is one child and one
	// sound.
	goOn();
	EXPECT_EQ(countdown.children().size(), 1u);
	EXPECT_EQ(Mix_Playing(-1), 1) << "it beeps";
	stage->step(60);
	EXPECT_FALSE(enemy->moves(*stage));

	pause.setShow(true);  // the app comes back from the background: it stays
	// 300 frames are more than a countdown takes, as the 200 below show, so one that still ran
	// would have closed the screen.
	stage->step(300);
	EXPECT_TRUE(pause.visible);
	EXPECT_FALSE(enemy->moves(*stage));
	EXPECT_EQ(countdown.children().size(), 0u);
	EXPECT_EQ(Mix_Playing(-1), 1) << "the pause, but no countdown";
	audio::close();

	goOn();
	stage->step(200);
	EXPECT_FALSE(pause.visible);
	EXPECT_TRUE(enemy->moves(*stage));
	EXPECT_EQ(countdown.children().size(), 0u);
}

TEST_F(SceneTest, TheNextPlaneTakesOverTheBombs) {
	DataPlane* first = g->_mgrPlane->getDataPlane();
	ASSERT_TRUE(first);
	EXPECT_FALSE(first->getNode()->visible) << "it hasn't flown in yet";
	first->doBonusBomb(3);
	// Kept as a number, because the plane itself may be gone once the next one has come.
	const int id = first->id;
	equipPlane(Group2);
	findScreen<LayerPlane>()->addPlaneForPVP(Group2, true);
	const DataPlane* second = g->_mgrPlane->getDataPlane();
	ASSERT_TRUE(second);
	EXPECT_NE(second->id, id);
	EXPECT_EQ(second->record.bombs, 3);
	// The node of the first plane has left the layer.
	EXPECT_EQ(findScreen<LayerPlane>()->children().size(), 1u);
}

TEST_F(SceneTest, TheSkyHasNoGap) {
	LayerBg& sky = *findScreen<LayerBg>();
	sky.setBgData(g->_mgrMap->findById(1), 1);
	ASSERT_FALSE(sky.children().empty());
	const Ptr<Node> first = sky.children().front();
	// The speed stands in the panel's name, in tenths after the last underscore: "_15" would be
	// 1.5 per step.
	const float speed = std::strtof(first->name.c_str() + first->name.rfind('_') + 1, nullptr) / 10;
	const float before = first->pos.y;
	sky.moveBg(0);
	EXPECT_FLOAT_EQ(before - first->pos.y, speed);

	const float height = Stage::get()->design().height;
	// Changes into the sprint and out of it again, since panels could come apart at either change
	// of speed.
	for (const bool sprint : {false, true, false}) {
		sky.setSprint(sprint);
		for (int frame = 0; frame < 1500; ++frame) {
			sky.moveBg(0);
			std::map<int, std::pair<float, float>> covered;  // by depth: from, to
			for (const Ptr<Node>& panel : sky.children()) {
				// Starts from an empty span, so the first panel of a depth sets both ends and the
				// others widen it.
				auto& [from, to] = covered.try_emplace(panel->z, INFINITY, -INFINITY).first->second;
				from = std::min(from, panel->pos.y);
				to = std::max(to, panel->pos.y + panel->size().height);
			}
			for (const auto& [depth, span] : covered) {
				ASSERT_LE(span.first, 0) << "depth " << depth << " frame " << frame;
				ASSERT_GE(span.second, height) << "depth " << depth << " frame " << frame;
			}
		}
	}
}

}  // namespace
