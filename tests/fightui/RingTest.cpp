// The ring of planes, and the quick actions around the plane.
#include "QuietFight.h"
#include "fight/battle/MgrBattle.h"
#include "fightui/LayerEvent.h"
#include "fightui/LayerFightControl.h"
#include "fightui/LayerGuiFight.h"

namespace {

// Switches planes by tapping the ring in a real fight and compares group, hit points and bombs
// after each change. Two groups are equipped, the second with better armour, so 1000 and 1600 hit
// points tell them apart. Hit points belong to each plane, while the bombs pass to whichever flies
// next. The long test is one chain: each step starts from the state that the step before has left.
class RingTest : public QuietFight {
protected:
	RingTest() {
		equipPlane(Group2);
		// The id follows the group: 501001 + 10 * 2 is 501021. The changed copy goes back through
		// ModifyItem(), before Save() and before the scene builds its planes.
		Props armour = g->_mgrItem->queryItemByID(501001 + 10 * Group2)->getDataItem();
		armour.level = 2;  // 600 hit points more
		g->_mgrItem->ModifyItem(armour);
		g->_dataPlayer->getFighterPlaneForceManager().Save();
		g->_mgrTollgate->setDataTollgateCur(g->_mgrTollgate->FindTollgateBySid(1001));
		stage->replace(SceneFight::create());
		play(1);
		for (int frame = 0; frame < 900 && g->_mgrBattle->getState() != BattleFighting; ++frame) stage->step();
		hud = findScreen<LayerGuiFight>();
		play(1);  // the ring opens
	}

	void tap(int group) {
		const auto& side = hud->ui<Layout>("Panel_Side_" + std::to_string(group));
		probe.tap(side.toWindow(side.box().middle()));
		play(0.5f);
	}
	static DataPlane& flying() { return *g->_mgrPlane->getDataPlane(); }
	static auto state() { return std::tuple(g->_mgrPlane->group, flying().hp, flying().record.bombs); }

	LayerGuiFight* hud = nullptr;
};

TEST_F(RingTest, EachPlaneComesBackAsItLeft) {
	flying().setBomb(2);
	// Leaves 400 of 1000, which must still be there when this plane comes back.
	flying().addHp(-600, false);
	tap(2);
	EXPECT_EQ(state(), std::tuple(2, 1600, 2));
	flying().setBomb(1);
	{
		Hold dialog;
		dialog.take();
		// A dialog holds the fight, so the tap mustn't change the plane.
		tap(1);
		EXPECT_EQ(g->_mgrPlane->group, 2);
	}
	tap(3);  // it has no plane
	EXPECT_EQ(g->_mgrPlane->group, 2);
	tap(1);
	EXPECT_EQ(state(), std::tuple(1, 400, 1));
	hud->blancePlaneBlood();
	EXPECT_EQ(g->_mgrPlane->getallPlaneBloodPrecent(), 77);  // 2000 of 2600, rounded up

	// Shoots down group 1: group 2 comes up without a tap, with its own 1600.
	flying().addHp(-400, false);
	play(3);
	EXPECT_EQ(state(), std::tuple(2, 1600, 1));
	tap(1);  // it was shot down
	EXPECT_EQ(g->_mgrPlane->group, 2);
	hud->reliveAllPlane();
	flying().addHp(-1600, false);
	play(3);
	EXPECT_EQ(state(), std::tuple(1, 1000, 1));
	hud->reliveAllPlane();

	flying().setKingLightNum(1);
	// The king light takes the deadly hit and leaves one hit point, which the state further down
	// shows.
	flying().doHurt(5000, 0);
	flying().doSuper(true);
	const Node* golden = hud->ui<Layout>("Panel_Dps").children().back();
	EXPECT_TRUE(golden->visible);
	tap(2);
	EXPECT_FALSE(golden->visible) << "the next one isn't in super mode";
	const auto& side = hud->ui<Layout>("Panel_Side_1");
	// Puts the plane under the finger, where a touch could also mean steering. A short tap must
	// still reach the ring.
	LayerEvent::bringPlaneTo(side.toWindow(side.box().middle()));
	tap(1);  // below the plane
	EXPECT_EQ(state(), std::tuple(1, 1, 1)) << "it was spared";

	const auto& other = hud->ui<Layout>("Panel_Side_2");
	const Vec2 place = other.toWindow(other.box().middle());
	LayerEvent::bringPlaneTo(place);
	// The touch ends where it began, but went 30 to the side in between. The way counts, not the
	// end point, so this is no tap.
	probe.touch(TouchEventType::began, place);
	probe.touch(TouchEventType::moved, place - Vec2{30, 0});
	probe.touch(TouchEventType::moved, place);
	probe.touch(TouchEventType::ended, place);
	EXPECT_EQ(g->_mgrPlane->group, 1) << "the finger has steered, and came back";
}

TEST_F(RingTest, QuickActionsStayInTheWindow) {
	auto& control = *findScreen<LayerFightControl>();
	// Tries 35 places out to near the edges. The buttons are placed around the plane, and their
	// middle must stay within half the window, 320 by 568, on either side.
	for (const float x : {-290.f, -170.f, -169.f, 0.f, 169.f, 170.f, 290.f})
		for (const float y : {-540.f, -418.f, 0.f, 418.f, 480.f}) {
			flying().getNode()->pos = {x, y};
			flying().calcImpactZone();
			control.onShowControl();
			play(0.4f);
			for (const Ptr<Node>& child : control.children()) {
				if (!dynamic_cast<ControlButtons*>(child.get())) continue;
				EXPECT_LT(std::abs(child->pos.x), 320) << x << ", " << y;
				EXPECT_LT(std::abs(child->pos.y), 568) << x << ", " << y;
			}
		}
}

}  // namespace
