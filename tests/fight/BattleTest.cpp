// The course of a battle when things come in another order than they should. Scripts play the straight ways.
#include "GameTest.h"
#include "app/scenes/SceneFight.h"
#include "equipPlane.h"
#include "fight/MgrBonus.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "hub/stages/MgrTollgate.h"

namespace {

class BattleTest : public GameTest {
protected:
	BattleTest() {
		run(make<SceneRoot>());
		g->init();
		g->initPart();
	}

	// A stage with this script, played until its battle has begun.
	void fight(std::deque<InfoTollgateData> script) {
		DataTollgate* tollgate = g->_mgrTollgate->FindTollgateBySid(1001);
		ASSERT_EQ(g->_mgrTollgate->setDataTollgateCur(tollgate), 1);
		tollgate->tollgateData = std::move(script);
		g->_dataPlayer->setSceneKind(InFight);
		stage->replace(SceneFight::create());
		stage->step(40);
		if (g->_mgrPlane->getDataPlane()) reaches(BattleFighting, 20);
	}
	bool reaches(TypeBattleState state, float seconds) {
		for (int frame = 0; frame < seconds * 60 && battle.getState() != state; ++frame) stage->step();
		return battle.getState() == state;
	}
	DataPlane& plane() { return *g->_mgrPlane->getDataPlane(); }
	void shootDown() {
		while (plane().hp > 0) {  // while it blinks nothing hurts it
			plane().doHurt(plane().hp, 0);
			stage->step();
		}
		ASSERT_TRUE(reaches(BattlePlaneDown, 1));
	}

	static constexpr InfoTollgateData raider{1, 0, 300, 101033}, boss{2, 1, 500, 102001}, end{3, 0, 905, 0};
	MgrBattle& battle = *g->_mgrBattle;
};

// The plane falls while the boss is announced and comes back to life: the boss must still come, and the stage end.
TEST_F(BattleTest, IsStillWonAfterADeathDuringTheWarning) {
	equipPlane();
	fight({raider, boss, end});
	ASSERT_TRUE(reaches(BattleBossWarning, 20));
	shootDown();
	plane().reLive();
	ASSERT_TRUE(reaches(BattleFighting, 10));
	ASSERT_TRUE(reaches(BattleBoss, 20)) << "the late end of the first announcement counts for nothing";
	stage->step(300);
	DataEnemy* enemy = g->_mgrEnemy->findCurrentBoss();
	ASSERT_TRUE(enemy);
	enemy->doHurt(enemy->hp, 0);
	EXPECT_TRUE(reaches(BattleClosingStory, 10) || battle.isWon());
}

// Boss and plane destroy each other.
TEST_F(BattleTest, GoesOnWhenTheBossDiesAfterThePlane) {
	equipPlane();
	fight({raider, boss, end});
	ASSERT_TRUE(reaches(BattleBoss, 20));
	stage->step(300);
	shootDown();
	DataEnemy* enemy = g->_mgrEnemy->findCurrentBoss();
	enemy->doHurt(enemy->hp, 0);
	stage->step(30);
	EXPECT_EQ(battle.getState(), BattlePlaneDown);
	plane().reLive();
	EXPECT_TRUE(reaches(BattleQuit, 30));
	EXPECT_TRUE(battle.isWon());
}

TEST_F(BattleTest, IsLostAlsoWhenTheDeadAreHealed) {
	equipPlane();
	fight({raider, end});
	shootDown();
	plane().hp = 5;
	EXPECT_TRUE(reaches(BattleQuit, 5));
	EXPECT_FALSE(battle.isWon());
}

TEST_F(BattleTest, MayBeLostBeforeTheFirstShot) {
	equipPlane();
	fight({raider, end});
	battle.start();
	shootDown();
	EXPECT_TRUE(reaches(BattleQuit, 5));
}

TEST_F(BattleTest, IsWonOnceItIsWon) {
	equipPlane();
	fight({raider, end});
	g->_mgrBonus->createBonuss(1001, {0, 400});
	battle.doState(BattleClosingStory);
	plane().doHurt(plane().hp, 0);
	EXPECT_GT(plane().hp, 0);
	stage->step(60);
	EXPECT_TRUE(g->_mgrBonus->live().empty()) << "what still lies there is his";
	battle.endBattle();
	EXPECT_FALSE(battle.getGiveUp());
	EXPECT_TRUE(battle.isWon());
}

TEST_F(BattleTest, IsGivenUpWithoutAPlane) {
	fight({raider, end});
	EXPECT_FALSE(SceneFight::running());
	EXPECT_TRUE(battle.getGiveUp());
}

// The fight is held until the player has touched the screen, and while the plane flies in.
TEST_F(BattleTest, GoesOnWithAnAssistingPlane) {
	equipPlane();
	g->_mgrTollgate->chooseAssistant(1);
	fight({raider, end});
	stage->step(180);
	EXPECT_TRUE(SceneFight::held());
	probe.tap("Image_Prompt");
	ASSERT_TRUE(battle.getIsGodHelp());
	EXPECT_TRUE(SceneFight::held());
	stage->step(180);
	EXPECT_FALSE(SceneFight::held());
	DataPlane* helper = g->_mgrPlane->getFriendDataPlane();
	ASSERT_TRUE(helper);
	EXPECT_EQ(helper->getNode()->opacity, 127);
	EXPECT_TRUE(reaches(BattleQuit, 60));
	EXPECT_TRUE(battle.isWon());
}

// Neither an enemy nor a line that nobody knows may stop a stage for good.
TEST_F(BattleTest, SkipsWhatTheContentLacks) {
	equipPlane();
	fight({raider, {2, 0, 300, 99}, {3, 0, 4711, 0}, end});
	EXPECT_TRUE(reaches(BattleQuit, 60));
}

// What drops bounces through the field until the plane comes near, also when it begins at an edge.
TEST_F(BattleTest, LeavesNoBonusHangingAtAnEdge) {
	constexpr int kingLight = 1001;
	equipPlane();
	fight({raider, {2, 9999, 905, 0}});
	for (int i = 0; i < 20; ++i) g->_mgrBonus->createBonuss(kingLight, {RECT_GAME.maxX(), 300});
	std::map<const DataBonus*, Vec2> places;
	for (const auto& bonus : g->_mgrBonus->live()) places[bonus.get()] = bonus->getNode()->pos;
	EXPECT_GE(places.size(), 20u);
	stage->step(60);
	for (const auto& bonus : g->_mgrBonus->live())
		EXPECT_GT((bonus->getNode()->pos - places[bonus.get()]).length(), 100);
}

}  // namespace
