// Endless runs: the sprints that were bought, and the order of the stages. A script flies a whole one.
#include "GameTest.h"
#include "content/DbMgrSqlite.h"
#include "equipPlane.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "hub/stages/MgrTollgate.h"
#include "player/MgrItem.h"
#include "weapons/skills/MgrSkill.h"

namespace {

class EndlessTest : public GameTest {
protected:
	EndlessTest() {
		run(make<SceneRoot>());
		g->init();
		g->initPart();
		equipPlane();
		battle.setTypeBattle(TollgateEndless);
	}

	void use(int itemType, int level = 0) {
		Props prop{};
		prop.resType = ResUnlimit;
		prop.typeId = prop.id = itemType;
		prop.count = 1;
		prop.level = level;
		g->_mgrItem->createItem(prop);
		battle.setBattleUseItem(itemType);
	}
	void fly(const std::vector<int>& sections) {
		std::vector<DataTollgate*> stages;
		for (const int section : sections) stages.push_back(g->_mgrTollgate->FindTollgateBySid(section));
		g->doFight(stages);
		stage->step(40);
	}
	bool reaches(TypeBattleState state, float seconds) {
		for (int frame = 0; frame < seconds * 60 && battle.getState() != state; ++frame) stage->step();
		return battle.getState() == state;
	}
	void shootDown() {
		DataPlane& plane = *g->_mgrPlane->getDataPlane();
		while (plane.hp > 0) {
			plane.doHurt(plane.hp, 0);
			stage->step();
		}
	}

	static constexpr int surprise = 120012, threeSprints = 120013, sprintAfterDeath = 120014;
	MgrBattle& battle = *g->_mgrBattle;
};

TEST_F(EndlessTest, BeginsWithTheSprintsThatWereBought) {
	use(threeSprints);
	g->_dataPlayer->techEffect.values[EffectSprints - 3] = 1;
	fly({60001, 60003, 60003});
	ASSERT_TRUE(reaches(BattleFighting, 20));
	EXPECT_EQ(battle.getSprintCount(), 4);

	DataPlane& plane = *g->_mgrPlane->getDataPlane();
	int left = 4, waves = 0, hp = plane.hp;
	for (int frame = 0; frame < 60 * 60 && battle.isSprinting(); ++frame) {
		EXPECT_FALSE(battle.maySteer() || battle.isOpenFire());
		plane.doHurt(100, 0);
		stage->step();
		waves += battle.getSprintCount() < left;
		left = battle.getSprintCount();
	}
	EXPECT_EQ(waves, 4);
	EXPECT_EQ(plane.hp, hp);
	EXPECT_EQ(battle.getState(), BattleFighting) << "it has come back";
	EXPECT_TRUE(battle.maySteer());
	EXPECT_TRUE(battle.isOpenFire());
}

TEST_F(EndlessTest, LendsAPieceWithItsLevel) {
	use(surprise, 2);  // whose level names what it holds
	fly({60001});
	const Item* lent = g->_mgrPlane->getRandItem();
	ASSERT_TRUE(lent);
	EXPECT_EQ(std::pair(lent->getAttr(AttrTypeId), lent->getAttr(AttrLevel)), std::pair(304001LL, 5LL));
}

TEST_F(EndlessTest, LetsTheFirstWreckSprintOn) {
	use(sprintAfterDeath);
	fly({60001});
	ASSERT_TRUE(reaches(BattleFighting, 20));
	EXPECT_EQ(battle.getSprintCount(), 0);
	shootDown();
	ASSERT_TRUE(reaches(BattleDeadSprint, 1));
	EXPECT_EQ(battle.getSprintCount(), 2);
	EXPECT_TRUE(reaches(BattlePlaneDown, 20));
	EXPECT_TRUE(reaches(BattleQuit, 5)) << "nobody is left, and a revival costs more than there is";
}

// A skill that takes its time saves the plane; the sprint is kept for the next time.
TEST_F(EndlessTest, FliesOnAfterASkillHasSavedThePlane) {
	const std::string row = format(
	    "INSERT INTO boss_skills (id, State_type, Num_type, num, target, Conditions_type, "
	    "probability, Skills_cd, Skills_num_max, Skills_animation) VALUES "
	    "(99001, %d, 3, 400, 1, %d, 1002, 999, 1, 3015)",
	    {static_cast<int>(SkillResultRelive), static_cast<int>(SkillConditionPlaneDead)});
	ASSERT_TRUE(g->_dbMgr->update(row.c_str()));
	g->_mgrSkill->init();
	use(sprintAfterDeath);
	fly({60001});
	ASSERT_TRUE(reaches(BattleFighting, 20));
	DataPlane::_mgrDataSkillTrigger.addTrigger(99001);
	shootDown();
	ASSERT_TRUE(reaches(BattlePlaneDown, 1));
	EXPECT_TRUE(reaches(BattleFighting, 10));
	EXPECT_TRUE(battle.maySteer());
	shootDown();
	EXPECT_TRUE(reaches(BattleDeadSprint, 1));
}

TEST_F(EndlessTest, EndsTheBossMusicWithHisStage) {
	fly({60003, 60003});
	ASSERT_TRUE(reaches(BattleFighting, 20));
	battle.doState(BattleBoss);
	const std::string bossMusic = probe.sounds.back();
	battle.doState(BattleFighting);
	probe.sounds.clear();
	auto& rows = g->_mgrTollgate->getCurTollgateData()->tollgateData;
	while (rows.size() > 1) rows.pop_front();
	stage->step(70);
	ASSERT_EQ(probe.sounds.size(), 1u);
	EXPECT_NE(probe.sounds[0], bossMusic);
}

TEST_F(EndlessTest, PlaysAStageAsOftenAsItIsNamed) {
	fly({60003, 60003});
	ASSERT_TRUE(reaches(BattleFighting, 20));
	DataTollgate* tollgate = g->_mgrTollgate->getCurTollgateData();
	const std::size_t rows = tollgate->tollgateData.size();
	tollgate->tollgateData.clear();
	stage->step();
	EXPECT_EQ(g->_mgrTollgate->getCurTollgateData(), tollgate);
	EXPECT_GE(tollgate->tollgateData.size(), rows);
	EXPECT_EQ(g->_mgrPlane->getDataPlane()->record.waves, 1);
}

}  // namespace
