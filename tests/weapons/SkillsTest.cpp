// Skills in a running fight: what sets them off, and what they do.
#include <map>

#include "QuietFight.h"
#include "app/frame/LayerBase.h"
#include "fight/battle/MgrBattle.h"
#include "weapons/skills/AnimatedSkills.h"
#include "weapons/skills/MgrSkill.h"

namespace {

// Each test starts without rows in boss_skills and without triggers, writes its rows with have()
// and then takes one of two ways. use() creates a skill for the plane and starts it at once.
// addTrigger() leaves it to an event, which comes from doTrigger() or from hits and time in the
// fight.
class SkillsTest : public QuietFight {
protected:
	SkillsTest() {
		skills.reset();
		sql("DELETE FROM boss_skills");
	}

	struct Row {
		// With Num_type 1 num is an amount, with 3 it counts thousandths: a heal of 250 gives 250
		// of 1000 hit points.
		int State_type = 0, Num_type = 1, num = 0, target = 1;
		int Conditions_type = 0, Conditions = 0;
		int automatic = 0, probability = 1002, Skills_cd = 0, cost_energy = 0, Skills_num_max = 1;
		int Buff_id1 = 0, Skills_animation = 0, Skill2 = 0;
	};
	// The rows of this test; their ids count from 1.
	static void have(const std::vector<Row>& rows) {
		// Each call counts from 1 again, so rows of an earlier call have to be deleted first.
		int id = 0;
		for (const Row& row : rows)
			sql(
			    format("INSERT INTO boss_skills (id, State_type, Num_type, num, target, Conditions_type, Conditions, "
			           "automatic, probability, Skills_cd, cost_energy, Skills_num_max, Buff_id1, Skills_animation, "
			           "Skill2) VALUES (%d, %d, %d, %d, %d, %d, %d, %d, %d, %d, %d, %d, %d, %d, %d)",
			           {++id, row.State_type, row.Num_type, row.num, row.target, row.Conditions_type, row.Conditions,
			            row.automatic, row.probability, row.Skills_cd, row.cost_energy, row.Skills_num_max,
			            row.Buff_id1, row.Skills_animation, row.Skill2}));
		g->_mgrSkill->init();
	}
	// The plane uses it now.
	DataSkill* use(int id) const {
		DataSkill* skill = g->_mgrSkill->createSkill(g->_mgrSkill->getInfoSkill(id), {plane->id, CampPlayer});
		if (skill) skill->execute(DataSkill::Start);
		return skill;
	}
	// This row is left as the only one, so a later use(1) runs the same skill again.
	void use(const Row& row) const {
		sql("DELETE FROM boss_skills");
		have({row});
		use(1);
	}
	static DataEnemy* add(int hp, Vec2 place) {
		DataEnemy* made = g->_mgrEnemy->createEnemy(1, place);
		made->hp = made->maxHp = hp;
		return made;
	}

	// A static member outlives the test that filled it, which is why the constructor resets it.
	MgrDataSkillTrigger& skills = DataPlane::_mgrDataSkillTrigger;
};

// ---- what sets them off

TEST_F(SkillsTest, WaitForTheirEvent) {
	// Each value is one doTrigger() and gives one digit. Hits of 60 against 100 make 60, then 120,
	// which sets the skill off. What was used no longer counts in full, or the third hit would
	// find 180 and set it off too; hence 0101. Low hit points are measured in thousandths: a full
	// plane stands at 1000, so 999 isn't reached and 1000 is.
	const struct {
		Row row;
		SkillConditionsType event;
		std::vector<int> values;
		std::string gained;  // energy, each time
	} cases[] = {
	    {{.Conditions_type = SkillConditionHurt, .Conditions = 100}, SkillConditionHurt, {60, 60, 60, 60}, "0101"},
	    {{.Conditions_type = SkillConditionHurt, .Conditions = 100}, SkillConditionKill, {200}, "0"},
	    {{.Conditions_type = SkillConditionSuper}, SkillConditionSuper, {0, 1}, "01"},
	    {{.Conditions_type = SkillConditionFullHp}, SkillConditionFullHp, {0}, "1"},
	    {{.Conditions_type = SkillConditionHpLow, .Conditions = 999}, SkillConditionHpLow, {0}, "0"},
	    {{.Conditions_type = SkillConditionHpLow, .Conditions = 1000}, SkillConditionHpLow, {0}, "1"},
	    {{.Conditions_type = SkillConditionKill2, .probability = 1}, SkillConditionKill2, {1, 1, 1}, "000"},
	    {{.Conditions_type = SkillConditionKill2, .Skills_cd = 5}, SkillConditionKill2, {1, 1}, "10"},
	};
	for (const auto& each : cases) {
		Row row = each.row;
		// One point of energy per run, so the difference is 1 if the skill ran and 0 if not.
		row.State_type = SkillResultEnergy;
		row.num = 1;
		sql("DELETE FROM boss_skills");
		skills.reset();
		have({row});
		skills.addTrigger(1);
		std::string gained;
		for (const int value : each.values) {
			const int before = g->_mgrPlane->getPowerEnergy();
			skills.doTrigger(each.event, value);
			gained += std::to_string(g->_mgrPlane->getPowerEnergy() - before);
		}
		EXPECT_EQ(gained, each.gained) << row.Conditions_type;
	}
	// The last case's trigger is still there with one run and a cooldown of 5 seconds. After 5.1
	// the event sets it off a second time.
	play(5.1f);
	skills.doTrigger(SkillConditionKill2, 1);
	EXPECT_EQ(skills.find(1)->useSkillCount, 2) << "it should have cooled down";
}

TEST_F(SkillsTest, WatchTimeAndDistances) {
	// The amounts are 1, 10, 100 and 1000, so each digit of the sum tells whether its skill ran. A
	// cooldown longer than the test keeps them from running twice.
	const auto gain = [](int event, int threshold, int num) {
		return Row{.State_type = SkillResultEnergyPerSecond,
		           .num = num,
		           .Conditions_type = event,
		           .Conditions = threshold,
		           .Skills_cd = 60};
	};
	// A margin of 9 leaves room for rounding. The enemy is nearer than away + 9 and farther than
	// away - 9, which gives 10 + 1000. The timed skill adds its 1 between 1.9 and 2.1 seconds.
	const int away = std::lround((enemy->getNode()->pos - plane->position()).length());
	have({gain(SkillConditionTime, 2, 1), gain(SkillConditionEnemyNear, away + 9, 10),
	      gain(SkillConditionEnemyNear, away - 9, 100), gain(SkillConditionEnemyFar, away - 9, 1000)});
	for (int id = 1; id <= 4; ++id) skills.addTrigger(id);
	play(1.9f);
	EXPECT_EQ(g->_mgrPlane->getpowerEnergyExtendVal(), 1010);
	play(0.2f);
	EXPECT_EQ(g->_mgrPlane->getpowerEnergyExtendVal(), 1011);
}

TEST_F(SkillsTest, CostEnergyAlsoInVain) {
	// Nine kills are asked for and at most two come, so the skill does nothing. Its cost is taken
	// all the same: 20 can't pay 30 and stays, 50 pays and leaves 20.
	have({{.State_type = SkillResultKingLight,
	       .Conditions_type = SkillConditionKill,
	       .Conditions = 9,
	       .cost_energy = 30}});
	skills.addTrigger(1);
	std::string left;
	for (const int energy : {20, 50}) {
		// The second argument is a change, hence the difference to what is there.
		g->_mgrPlane->setPowerEnergy(0, energy - g->_mgrPlane->getPowerEnergy());
		skills.doTrigger(SkillConditionKill, 1);
		left += std::to_string(g->_mgrPlane->getPowerEnergy()) + " ";
	}
	EXPECT_EQ(left, "20 20 ");
}

TEST_F(SkillsTest, WaitForThePlayersHand) {
	Object hand;
	// Ids of created skills for getDataSkill(), not ids of rows.
	std::vector<int> announced;
	notice::observe(&hand, "hand_skill_trigger_Msg", [&](Object* payload) {
		announced.push_back(dynamic_cast<NOTIFICATION_SkILL_STRUCT&>(*payload).id);
	});
	have(
	    {{.State_type = SkillResultKingLight, .Conditions_type = SkillConditionKill2, .automatic = 1, .Skills_cd = 5}});
	skills.addTrigger(1);
	const auto kill = [&](int times) {
		for (int i = 0; i < times; ++i) skills.doTrigger(SkillConditionKill2, 1);
		return announced.size();
	};
	EXPECT_EQ(skills.getHandSkill(), g->_mgrSkill->getInfoSkill(1));
	ASSERT_EQ(kill(3), 1u) << "one waits already";
	skills.setValid(false);
	skills.addTrigger(1);
	ASSERT_EQ(kill(1), 1u) << "a friend's one waits on when another plane comes";
	EXPECT_EQ(plane->getKingLightNum(), 0);

	// Plays the part of the player's tap. With the run counted, kills announce nothing for 5
	// seconds.
	DataSkill* skill = g->_mgrSkill->getDataSkill(announced[0]);
	skill->execute(DataSkill::Start);
	++skill->getDataSkillTrigger()->useSkillCount;  // as the display does
	EXPECT_EQ(plane->getKingLightNum(), 1);
	EXPECT_EQ(kill(1), 1u) << "it should cool down now";
	play(5.1f);
	EXPECT_FALSE(g->_mgrSkill->getDataSkill(announced[0]));
	EXPECT_EQ(kill(1), 2u);
	notice::forget(&hand);
}

// Hurting somebody sets off what hurts everybody.
TEST_F(SkillsTest, DontSetThemselvesOffForEver) {
	// Once without and once with an animation, as the damage may come later with one.
	constexpr int effect = 3013;
	for (const int shown : {0, effect}) {
		sql("DELETE FROM boss_skills");
		skills.reset();
		have({{.State_type = SkillResultNuke,
		       .num = 100,
		       .target = 0,
		       .Conditions_type = SkillConditionDamageDone,
		       .Skills_animation = shown}});
		skills.addTrigger(1);
		const int before = enemy->hp;
		enemy->doHurt(50, 0);
		play(3);
		// 50 from the hit and 100 from a single nuke; had the nuke set itself off again, at least
		// 250 would be gone.
		EXPECT_EQ(before - enemy->hp, 150);
	}
}

TEST_F(SkillsTest, SaveThePlaneOnlyByChangingIt) {
	// Hits a plane with 1 hit point for 5 and tells whether it lived. Dying and living again
	// afterwards gives the next call the same start, whatever came out.
	const auto survives = [&](int kind) {
		sql("DELETE FROM boss_skills");
		skills.reset();
		have({{.State_type = kind, .Conditions_type = SkillConditionHpLow, .Conditions = 500}});
		skills.addTrigger(1);
		plane->hp = 1;
		plane->doHurt(5, 0);
		const bool survives = !plane->isDead();
		EXPECT_EQ(skills.hasStarted(SkillResultChangePlane), kind == SkillResultChangePlane);
		plane->die();
		plane->liveAgain();
		play(2);  // until it blinks no more
		return survives;
	};
	// No trigger was added yet, so true is no proof that a skill ran.
	EXPECT_TRUE(skills.doTrigger(SkillConditionHpLow, 0, SkillResultChangePlane)) << "of none";
	EXPECT_TRUE(survives(SkillResultChangePlane));
	EXPECT_FALSE(survives(SkillResultKingLight));
}

// ---- what they do

TEST_F(SkillsTest, GiveThePlaneAnAmountOrAPart) {
	const auto hp = [&] { return plane->hp; };
	const auto energy = [] { return g->_mgrPlane->getPowerEnergy(); };
	const auto most = [] { return g->_mgrPlane->getpowerEnergyMax(); };
	const auto lights = [&] { return plane->getKingLightNum(); };
	const auto super = [&] { return int{plane->isSuper()}; };
	// Two flags in one number: 1 for the shield, 2 for the electromagnetic one, 3 for both.
	const auto shields = [&] { return plane->isShieldOn() + 2 * plane->isElectromagneticOn(); };
	const auto special = [&] { return int{plane->isSpecialShielding()}; };
	const auto level = [&] { return int{plane->bulletLevel}; };
	plane->hp = 100;
	g->_mgrPlane->setPowerEnergy(0, 50 - energy());
	const int before = most();
	// The cases build on each other, so their order counts. Hit points go from 100 to 350 and 400,
	// stay there as target 0 isn't the plane, and stop at 1000. Energy goes from 50 to 70, and
	// half of that more makes 105.
	const struct {
		Row row;
		std::function<int()> what;
		int becomes;
	} cases[] = {
	    {{.State_type = SkillResultHeal, .Num_type = 3, .num = 250}, hp, 350},
	    {{.State_type = SkillResultHeal, .num = 50}, hp, 400},
	    {{.State_type = SkillResultHeal, .num = 50, .target = 0}, hp, 400},
	    {{.State_type = SkillResultHeal, .num = 9999}, hp, 1000},
	    {{.State_type = SkillResultEnergy, .num = 20}, energy, 70},
	    {{.State_type = SkillResultEnergy, .Num_type = 3, .num = 500}, energy, 105},
	    {{.State_type = SkillResultEnergyMax, .num = 20}, most, before + 20},
	    {{.State_type = SkillResultKingLight}, lights, 1},
	    {{.State_type = SkillResultShield}, shields, 1},
	    {{.State_type = SkillResultElectromagnetic}, shields, 3},
	    {{.State_type = SkillResultSpecialShield, .num = 5}, special, 1},
	    {{.State_type = SkillResultBulletUp}, level, 1},
	    {{.State_type = SkillResultSuper}, super, 1},
	};
	for (const auto& each : cases) {
		use(each.row);
		EXPECT_EQ(each.what(), each.becomes) << each.row.State_type;
	}
}

TEST_F(SkillsTest, HurtEnemies) {
	// 350 for each leaves 50 and 8650. In turn, 500 is a store: the first takes 300, the second
	// the other 200, and nothing is left for the third. With target 1 no enemy is hurt.
	const struct {
		Row row;
		std::string left;  // of 300, 400 and 9000 hit points; "-": dead
	} cases[] = {
	    {{.State_type = SkillResultNuke, .num = 350, .target = 0}, "- 50 8650 "},
	    {{.State_type = SkillResultNukeInTurn, .num = 500, .target = 0}, "- 200 9000 "},
	    {{.State_type = SkillResultNuke, .num = 350}, "300 400 9000 "},
	    {{.State_type = SkillResultKillTowers, .target = 0}, "300 400 9000 "},
	};
	for (const auto& each : cases) {
		for (DataEnemy* old : g->_mgrEnemy->getLiveEnemies()) g->_mgrEnemy->releaseEnemy(old);
		int ids[3];
		for (int i = 0; i < 3; ++i) ids[i] = add(i == 0 ? 300 : i == 1 ? 400 : 9000, {250, 100.0f * i})->id;
		use(each.row);
		std::string left;
		for (const int id : ids) {
			const DataEnemy* found = g->_mgrEnemy->findDataEnemy(id);
			left += (found ? std::to_string(found->hp) : "-") + " ";
		}
		EXPECT_EQ(left, each.left) << each.row.State_type;
	}
}

TEST_F(SkillsTest, LightningJumpsUntilItIsUsedUp) {
	// The other enemy would take a share, and the plane's shots would add damage, so both go.
	g->_mgrEnemy->releaseEnemy(enemy);
	const int first = add(1200, {250, -200})->id, second = add(3000, {250, 0})->id, last = add(4000, {250, 200})->id;
	plane->clearBullet();
	use({.State_type = SkillResultLightning, .num = 5000, .target = 0, .Skills_animation = 3013});
	play(5);
	EXPECT_FALSE(g->_mgrEnemy->findDataEnemy(first));
	EXPECT_FALSE(g->_mgrEnemy->findDataEnemy(second));
	DataEnemy* third = g->_mgrEnemy->findDataEnemy(last);
	ASSERT_TRUE(third);
	// The first two use up 1200 + 3000 of the 5000, and the last 800 take the third from 4000 to
	// 3200.
	EXPECT_EQ(third->hp, 3200);
	EXPECT_FALSE(third->getNode()->paused());

	third->hp = 999;
	// Only the id is kept, since the skill itself should be gone after play().
	const int id = use(1)->id;
	play(3);
	EXPECT_EQ(third->hp, 999) << "it isn't worth it";
	EXPECT_FALSE(g->_mgrSkill->getDataSkill(id)) << "without a target it should be over";
}

TEST_F(SkillsTest, BeamsStrikeOrStripThePlane) {
	const auto send = [&](const Row& row) {
		sql("DELETE FROM boss_skills");
		have({row});
		g->_mgrSkill->createSkill(g->_mgrSkill->getInfoSkill(1), {enemy->id, CampEnemy})->execute(DataSkill::Start);
		play(2);
	};
	// Buff 4 comes from buff_type, which this fixture doesn't empty.
	send({.State_type = SkillResultBlame, .Num_type = 2, .num = 300, .Buff_id1 = 4});
	EXPECT_EQ(plane->hp, 700);
	EXPECT_TRUE(plane->getBufferByStateType(BuffStopFire));
	plane->doBonusBullet(2, 0, {});
	plane->AddKingLight();
	plane->doBonusShield(9, 0);
	send({.State_type = SkillResultClearReset});
	EXPECT_EQ(plane->bulletLevel, BulletNormal);
	EXPECT_EQ(plane->getKingLightNum(), 0);
	EXPECT_FALSE(plane->isShieldOn());
}

TEST_F(SkillsTest, AFireCircleBurnsOnceAndAtItsEnd) {
	have({{.State_type = SkillResultFireCircle, .num = 3}});
	const SkillOwnerData owner{plane->id, CampPlayer};
	auto& circle =
	    dynamic_cast<DataSkillDotAreaCircle&>(*g->_mgrSkill->createSkill(g->_mgrSkill->getInfoSkill(1), owner));
	// Set before the start, so that each burn costs 50. The circle lasts 3 seconds: one burn has
	// come by 2.9 and the other by 3.2.
	circle.aniPos = enemy->world.middle();
	circle.damageNum = 50;
	circle.execute(DataSkill::Start);
	const DataEnemy* away = add(1000, {250, 300});
	play(2.9f);
	EXPECT_EQ(enemy->hp, 950);
	play(0.3f);
	EXPECT_EQ(enemy->hp, 900);
	EXPECT_EQ(away->hp, 1000);
}

TEST_F(SkillsTest, BringBackToLife) {
	constexpr int effect = 3015;  // it takes a while
	have({{.State_type = SkillResultRelive,
	       .Num_type = 3,
	       .num = 400,
	       .Conditions_type = SkillConditionPlaneDead,
	       .Skills_cd = 999,
	       .Skills_animation = effect},
	      {.State_type = SkillResultRelive,
	       .Num_type = 3,
	       .num = 300,
	       .Conditions_type = SkillConditionHpLow,
	       .Skills_cd = 999,
	       .Skills_animation = effect}});
	// Row 2 waits for low hit points and serves the enemy; row 1 waits for death and serves the
	// plane.
	enemy->addDataSkillTirgger(2);
	enemy->doHurt(5000, 0);
	// Falls while the animation still runs and mustn't count as another death.
	enemy->doHurt(5000, 0);
	EXPECT_LT(enemy->hp, 1);
	EXPECT_FALSE(enemy->getNode()->visible);
	play(3);
	ASSERT_EQ(g->_mgrEnemy->getLiveEnemies().size(), 1u);
	// 300 thousandths of 1000. The cooldown of 999 seconds then forbids a second return.
	EXPECT_EQ(enemy->hp, 300);
	enemy->doHurt(5000, 0);
	EXPECT_TRUE(g->_mgrEnemy->getLiveEnemies().empty()) << "only once";

	skills.addTrigger(1);
	plane->doHurt(5000, 0);
	EXPECT_TRUE(plane->isDead());
	play(5);
	EXPECT_EQ(plane->hp, 400);
	EXPECT_EQ(g->_mgrBattle->getState(), BattleFighting);
	EXPECT_FALSE(g->_mgrPlane->isPlaneAllDead());
	EXPECT_TRUE(findScreen(TypeLayerCrash)) << "the next time the player is asked";
}

// The plane dies while it rams through the field.
TEST_F(SkillsTest, ASprintEndsWithItsPlane) {
	enemy->hp = 100000;
	use({.State_type = SkillResultSprint, .num = 2000});
	EXPECT_EQ(g->_mgrBattle->getState(), BattleSkillSprint);
	EXPECT_FALSE(g->_mgrBattle->maySteer());
	play(1);
	EXPECT_EQ(enemy->hp, 98000);
	play(3);
	EXPECT_EQ(g->_mgrBattle->getState(), BattleFighting) << "its damage is used up";

	// Too much to be spent here, so it takes the plane's death to end this sprint and give
	// steering back.
	use({.State_type = SkillResultSprint, .num = 10000000});
	plane->onHurt(5000);
	plane->die();
	plane->reLive();
	play(5);
	EXPECT_EQ(g->_mgrBattle->getState(), BattleFighting);
	EXPECT_TRUE(g->_mgrBattle->maySteer());
	EXPECT_TRUE(g->_mgrBattle->isOpenFire());
}

TEST_F(SkillsTest, ReachThePlanesThatWait) {
	equipPlane(Group2);
	equipPlane(Group4);
	MgrPlane& planes = *g->_mgrPlane;
	for (const int group : {Group2, Group4}) planes.addPlaneChangeCacheData(group, {100, 1000, {}});
	const auto left = [&] {  // to each of the three
		return std::to_string(plane->hp) + " " + std::to_string(planes.getPlaneChangeCacheData(Group2)->hp) + " " +
		       std::to_string(planes.getPlaneChangeCacheData(Group4)->hp);
	};
	plane->hp = 100;
	// Target 3 is the planes that wait: 200 thousandths of 1000 take them from 100 to 300. Target
	// 2 takes in the flying one as well.
	use({.State_type = SkillResultPlanesHeal, .Num_type = 3, .num = 200, .target = 3});
	EXPECT_EQ(left(), "100 300 300");
	use({.State_type = SkillResultPlanesHeal, .num = 50, .target = 2});
	EXPECT_EQ(left(), "150 350 350");

	use({.State_type = SkillResultPlanesBuff, .target = 2, .Buff_id1 = 4});
	EXPECT_EQ(planes.getPlaneChangeCacheData(Group4)->buffers.size(), 1u);
	EXPECT_TRUE(plane->getBufferByStateType(BuffStopFire));
	use({.State_type = SkillResultPlanesCure, .target = 3});
	EXPECT_EQ(planes.getPlaneChangeCacheData(Group4)->buffers.size(), 0u);
	EXPECT_TRUE(plane->getBufferByStateType(BuffStopFire));

	use({.State_type = SkillResultShield, .target = 5});
	play(0.5f);
	EXPECT_FALSE(plane->isShieldOn()) << "it is for the next one";
	planes.setPlaneDeadBySuiteId(Group2);
	use({.State_type = SkillResultPlaneRelive});
	EXPECT_EQ(planes.findLivingGroup(Group1), Group2);
	// The row for reviving is still there as 1. Ten rounds, so that a choice that is wrong only
	// now and then shows.
	for (int i = 0; i < 10; ++i) {
		for (const int group : {Group1, Group2, Group4}) planes.setPlaneDeadBySuiteId(group);
		use(1);
		EXPECT_TRUE(planes.findLivingGroup(Group1)) << "not the one that falls";
	}
}

TEST_F(SkillsTest, FollowOneAnother) {
	// 1 starts 2, which would start 3; but 3 has automatic set and is left to the player, so two
	// lights come.
	have({{.State_type = SkillResultKingLight, .Skill2 = 2},
	      {.State_type = SkillResultKingLight, .Skill2 = 3},
	      {.State_type = SkillResultKingLight, .automatic = 1}});
	use(1);
	play(0.2f);
	EXPECT_EQ(plane->getKingLightNum(), 2) << "the player's hand skills follow nobody";
}

}  // namespace
