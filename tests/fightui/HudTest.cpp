// The display over a running fight, and the banner that announces a boss.
#include <algorithm>

#include "GameTest.h"
#include "app/scenes/SceneFight.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/ComboCount.h"
#include "fightui/LayerBossWarning.h"
#include "fightui/LayerGuiFight.h"
#include "hub/stages/MgrTollgate.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

// Runs a real fight up to its fighting state and checks what the display shows against what the
// plane and the managers hold. The constructor equips a group, saves it and steps the stage until
// the battle is on. After that the tests either tap buttons through the window, as a finger would,
// or call the display's setters, and then read labels, images and bars. Cooling, blinking and the
// boss banner advance with the frames of the stage.
class HudTest : public GameTest {
protected:
	HudTest() {
		run(make<SceneRoot>());
		g->init();
		g->initPart();
		for (const int type : {301001, 401001, 501001, 601001}) give(ResEquip, type);
		g->_dataPlayer->getFighterPlaneForceManager().Save();
		g->_mgrTollgate->setDataTollgateCur(g->_mgrTollgate->FindTollgateBySid(1001));
		g->_dataPlayer->setSceneKind(InFight);
		stage->replace(SceneFight::create());
		// The 900 frames are a limit, so a battle that never starts makes the test fail instead of
		// hang.
		for (int frame = 0; frame < 900 && g->_mgrBattle->getState() != BattleFighting; ++frame) stage->step();
		hud = findScreen<LayerGuiFight>();
	}

	// Uses the type as the item's id as well, which works as long as each type is given once.
	static void give(int kind, int type) {
		Props props{};
		props.resType = static_cast<std::int8_t>(kind);
		props.typeId = props.id = type;
		props.usedBy = Group1;
		props.level = 1;
		g->_mgrItem->createItem(props);
	}
	// Goes through window coordinates and the touch probe, so the button has to be reachable and
	// not merely present.
	void tap(const char* path) {
		const auto& button = hud->ui<Widget>(path);
		probe.tap(button.toWindow(button.box().middle()));
	}
	std::string text(const char* path) const { return hud->ui<TextBox>(path).text(); }

	LayerGuiFight* hud = nullptr;
};

TEST_F(HudTest, ThrowsOneBombAtATime) {
	DataPlane& plane = *g->_mgrPlane->getDataPlane();
	// Pairs the plane's own count with the label, so that neither can change without the other.
	const auto bombs = [&] { return std::pair(plane.record.bombs, text("Button_Bomb>Label_Value")); };
	plane.setBomb(2);
	{
		// The block ends the hold: its destructor lets go, and the fight runs on.
		Hold dialog;
		dialog.take();
		hud->doBomb();
		EXPECT_EQ(bombs(), std::pair(2, std::string("2")));
	}
	tap("Button_Bomb");
	// Comes while the button still cools from the first tap, and so throws nothing.
	tap("Button_Bomb");
	EXPECT_EQ(bombs(), std::pair(1, std::string("1")));
	EXPECT_EQ(plane.record.bombsUsed, 1);

	stage->step(5 * 60);
	{
		Hold dialog;
		dialog.take();
		stage->step(10 * 60);  // it doesn't cool meanwhile
	}
	// 15 s have passed, but the 10 under the dialog don't count. After 5 s the button still cools;
	// after 5 more it is ready.
	tap("Button_Bomb");
	EXPECT_EQ(plane.record.bombs, 1);
	stage->step(5 * 60);
	tap("Button_Bomb");
	EXPECT_EQ(bombs(), std::pair(0, std::string("0")));
	// Longer than the cooling takes, so it's the empty stock that stops the last tap.
	stage->step(11 * 60);
	tap("Button_Bomb");
	EXPECT_EQ(plane.record.bombsUsed, 2);
}

// The player's items change while the next fight is being built.
TEST_F(HudTest, CountsTheBombsOfANewFightOnce) {
	Props bombs{};
	bombs.resType = ResUnlimit;
	bombs.typeId = bombs.id = ITEM_BOMB;
	bombs.count = 3;
	g->_mgrItem->createItem(bombs);
	stage->replace(SceneFight::create());
	stage->step();
	g->_mgrPlane->releasePlane();
	// Asks the manager each time, because the plane is released here and another one takes its
	// place.
	const auto plane = [] { return g->_mgrPlane->getDataPlane(); };
	for (int frame = 0; frame < 100 && !plane(); ++frame) stage->step();
	ASSERT_TRUE(plane());
	// Counts once more on a plane that may have its bombs already: the result must be 3 and not 6.
	FightPurchases::countBombs();
	stage->step(300);
	EXPECT_EQ(plane()->record.bombs, 3);
}

TEST_F(HudTest, CountsHitsInARow) {
	const Node& combo = **std::ranges::find_if(
	    hud->children(), [](const Ptr<Node>& child) { return dynamic_cast<const ComboCount*>(child.get()); });
	// Reads the digits from the image names: the fifth character from the end is the one before
	// ".png". Hidden children are left out.
	const auto shown = [&] {  // "#" for the word
		std::string all;
		for (const Ptr<Node>& child : combo.children()) {
			const std::string path = dynamic_cast<const Image&>(*child).path();
			if (child->visible) all += path == "Animation/combo.png" ? '#' : path.at(path.size() - 5);
		}
		return all;
	};
	// The numbers add up: 7, 42, 999. One more makes 1000, which has no room, so the word stands
	// alone. Adding 0 ends the row, and the next hit starts at 1.
	for (const auto& [added, seen] : {std::pair{7, "#7"}, {35, "#42"}, {957, "#999"}, {1, "#"}, {0, ""}, {1, "#1"}}) {
		hud->setComboNum(added);
		EXPECT_EQ(shown(), seen);
	}
}

TEST_F(HudTest, ShowsAsManyBarsAsThePlaneCanFill) {
	const int perBar = g->_mgrPlane->getdiamondPowerVal();
	g->_mgrPlane->setpowerEnergyMax(5 * perBar);
	// Counts the visible bars that meet the condition. All 12 panels are looked at, so bars beyond
	// the maximum would be noticed.
	const auto bars = [&](auto&& counts) {
		int count = 0;
		for (int i = 1; i <= 12; ++i) {
			const auto& bar = hud->ui<Image>("PanelPower_" + std::to_string(i));
			count += bar.visible && counts(bar);
		}
		return count;
	};
	const auto full = [](const Image& bar) { return bar.path() == "UI/Icon_Fight_Power.png"; };
	const auto needed = [](const Image& bar) { return bar.ui<Image>("Image_Select").visible; };
	// Asks for 12 bars where the maximum set above allows 5.
	hud->setEnergy(12, true);
	EXPECT_EQ(bars(full), 5);
	hud->setEnergy(3, false);
	EXPECT_EQ(bars(full), 3);
	// The odd point doesn't make a third bar: the cost is divided by the points per bar and
	// rounded down.
	hud->setSkillByEnergy(2 * perBar + 1);
	EXPECT_EQ(bars(needed), 2);
	EXPECT_EQ(hud->getCostDiamondEnergyNum(), 2);
}

TEST_F(HudTest, BlinksWhileHitPointsAreLow) {
	const auto& bar = hud->ui<LoadingBar>("ProgressBar_01BloodBox");
	const RGBA usual = bar.tint;
	// Watches a second of frames, since the tint may equal the usual one in any single frame.
	const auto blinks = [&] {
		bool changed = false;
		for (int frame = 0; frame < 60; ++frame) {
			stage->step();
			changed |= bar.tint != usual;
		}
		return changed;
	};
	hud->setHp(30);
	EXPECT_TRUE(blinks());
	hud->setHp(31);
	// Gives the blinking from before time to end, so that its last frames aren't taken for new
	// ones.
	stage->step(60);
	EXPECT_FALSE(blinks());
	// Negative hit points show as an empty bar, which still blinks.
	hud->setHp(nullptr, -5);
	EXPECT_EQ(bar.percent(), 0);
	EXPECT_TRUE(blinks());
}

TEST_F(HudTest, AnnouncesEveryBoss) {
	auto& banner = *findScreen<LayerBossWarning>();
	DataTollgate& script = *g->_mgrTollgate->getCurTollgateData();
	script.tollgateData = {{1, 1000, 500, 102001}};  // the Gatekeeper, long after the test
	const auto& chest = banner.ui<Layout>("Panel_ChestS");
	int shown = 0;
	for (const bool drops : {true, false}) {
		script.setDropBox(drops);
		banner.doShow([&] { ++shown; });
		EXPECT_TRUE(banner.visible);
		EXPECT_EQ(chest.visible, drops);
		EXPECT_NE(banner.ui<TextBox>("Label_BossName").text(), "");
		// Time enough for the banner to leave. The callback has to come once for each showing,
		// which the count of 2 checks at the end.
		stage->step(200);
		EXPECT_FALSE(banner.visible);
	}
	EXPECT_EQ(shown, 2);
	// Without a boss in the script the banner must still open, with an empty name.
	script.tollgateData.clear();
	banner.doShow({});
	EXPECT_EQ(banner.ui<TextBox>("Label_BossName").text(), "");
}

}  // namespace
