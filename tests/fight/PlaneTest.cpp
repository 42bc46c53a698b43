// The player's planes: what makes them stronger and weaker, how they move, and who flies when one is shot down.
#include <cmath>

#include "GameTest.h"
#include "app/frame/LayerBase.h"
#include "content/DbMgrSqlite.h"
#include "content/MgrConst.h"
#include "equipPlane.h"
#include "fight/MgrBonus.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"

namespace {

// Flies the player's planes through the rules of a fight without a battle scene. The fixture sets
// up the content, gives every item 1000 hit points and no skill, and equips a group; fly() then
// builds a plane and puts its node on the plane layer. play() is the clock: blinking, shields,
// super mode, energy and flights end or advance as its frames pass. The tests share the global
// managers, so rows changed by sql() count only for what is read after them, and a manager that
// has read its table earlier is initialised again.
constexpr float FRAME = 1 / 60.0f;

class PlaneTest : public GameTest {
protected:
	// The rows are changed before initPart() and equipPlane(), so that the planes built later
	// start with the 1000 hit points that the tests count from.
	PlaneTest() {
		run(make<SceneRoot>());
		EXPECT_TRUE(g->init());
		sql("UPDATE item_type SET hp_init = 1000.0, skill = 0");  // no luck, and numbers of the test's own
		g->initPart();
		g->_dataPlayer->setSceneKind(InFight);
		stage->running()->add(make<Field>());
		equipPlane();
	}
	// Runs before the destructor of GameTest, so the planes go while the base fixture still
	// exists.
	~PlaneTest() override { g->_mgrPlane->resetPlane(); }

	struct Field : LayerBase {
		Field() : LayerBase(TypeLayerPlane) {}
	};

	// ASSERT_TRUE returns from the function it stands in, which is why this one is void. A failed
	// statement marks the test as failed, but the caller goes on.
	static void sql(const std::string& text) { ASSERT_TRUE(g->_dbMgr->update(text.c_str())) << text; }

	DataPlane& fly(int group = 1) {
		DataPlane* plane = g->_mgrPlane->createPlane(group);
		EXPECT_TRUE(plane && plane->getNode());
		findScreen(TypeLayerPlane)->add(plane->getNode());
		return *plane;
	}
	// Rounds to whole frames, 1.6 s to 96, so that a product just below a whole number doesn't
	// lose one. The manager goes first, then the guns, then the stage; the plane is asked for anew
	// in each frame because there may be none.
	void play(float seconds) {
		for (int frame = 0; frame < std::lround(seconds * 60); ++frame) {
			g->_mgrPlane->onUpdateBegin(FRAME);
			if (DataPlane* plane = g->_mgrPlane->getDataPlane()) plane->openFire(FRAME, false);
			stage->step();
		}
	}
};

TEST_F(PlaneTest, IsBuiltFromACompleteGroup) {
	// The constructor has equipped one group, so group 3 can't be built, and -1 has to fall back
	// from the chosen group to group 1.
	settings::setInt("EquipUsedGroup", 3);
	DataPlane* plane = g->_mgrPlane->createPlane(-1);
	ASSERT_TRUE(plane) << "the first complete group should fly when the chosen one can't";
	EXPECT_EQ(plane->getSuiteId(), 1);
	EXPECT_EQ(plane->hp, 1000);
	EXPECT_EQ(plane->maxHp, 1000);
	EXPECT_EQ(plane->getDbIdById(plane->wing2.id), 6010012);
	// A group that can't be built gives nullptr and also leaves the manager without a current
	// plane.
	EXPECT_EQ(g->_mgrPlane->createPlane(2), nullptr);
	EXPECT_EQ(g->_mgrPlane->getDataPlane(), nullptr);

	sql("DELETE FROM plane_wing WHERE id = 6010012");
	// The wing just deleted is the one that wing2 led to above. A second manager, initialised
	// after the deletion, reads the table without it.
	MgrPlane lacking;
	lacking.init();
	EXPECT_EQ(lacking.createPlane(1), nullptr) << "the server may know items that the content doesn't";
}

TEST_F(PlaneTest, BlinksAfterAHitAndLosesALevel) {
	DataPlane& plane = fly();
	plane.doBonusBullet(2, 0, {});
	plane.doHurt(300, 0);
	// This hit comes while the plane still blinks from the first. If it counted, 400 hit points
	// would be left, and a second bullet level would be lost.
	plane.doHurt(300, 0);
	EXPECT_EQ(plane.hp, 700);
	EXPECT_EQ(plane.bulletLevel, BulletUpgrade1);
	EXPECT_EQ(g->_mgrPlane->getPowerEnergy(), 2);  // a point for each 200
	// Long enough for the blinking to end: the node is opaque again, and the next hit takes its
	// 300.
	play(1.6f);
	EXPECT_EQ(plane.getNode()->opacity, 255);
	plane.doHurt(300, 0);
	EXPECT_EQ(plane.hp, 400);
}

TEST_F(PlaneTest, DiesOnceAndComesBack) {
	// Serves as the key under which the observer is registered. The lambda holds the local counter
	// by reference, so forget() has to be reached before the test returns; an ASSERT in between
	// could skip it.
	Object listener;
	int dead = 0;
	notice::observe(&listener, "NotificationOnFightPlaneDead", [&](Object*) { ++dead; });
	DataPlane& plane = fly();
	plane.doBonusBullet(1, 0, {});
	plane.doHurt(5000, 0);
	play(0.1f);
	plane.addHp(100, false);
	EXPECT_EQ(dead, 1);
	EXPECT_LT(plane.hp, 1) << "nothing heals the dead";
	EXPECT_TRUE(g->_mgrPlane->isPlaneAllDead());

	plane.reLive();
	plane.doHurt(100, 0);
	EXPECT_EQ(plane.hp, 1000) << "nothing hurts it on its way back";
	EXPECT_EQ(plane.bulletLevel, BulletNormal);
	EXPECT_FALSE(g->_mgrPlane->isPlaneAllDead());
	// Three seconds cover the flight to its place and the protection that goes with it, so the
	// same 100 points now count.
	play(3);
	EXPECT_EQ(plane.getNode()->pos, (Vec2{0, -300}));
	plane.doHurt(100, 0);
	EXPECT_EQ(plane.hp, 900);
	notice::forget(&listener);
}

TEST_F(PlaneTest, KingLightTakesADeadlyHit) {
	DataPlane& plane = fly();
	plane.setKingLightNum(1);
	EXPECT_EQ(plane.doHurt(5000, 0), 0);
	EXPECT_EQ(plane.getKingLightNum(), 0);
	// Lets the effects of the first hit pass. The second one finds no king light left and kills.
	play(2);
	EXPECT_FALSE(plane.isDead());
	plane.doHurt(5000, 0);
	EXPECT_TRUE(plane.isDead());
}

TEST_F(PlaneTest, BulletLevelsEndInSuperMode) {
	DataPlane& plane = fly();
	// The steps build on each other, and the level stays between 0 and 4: 0 - 1 stays 0, 0 + 1 is
	// 1, 1 + 2 is 3, and 3 + 3 stops at 4, which is super mode.
	const struct {
		int delta, level;
		float factor;
	} steps[] = {{-1, 0, 1}, {1, 1, 1.4f}, {2, 3, 2}, {3, 4, 2.5f}};
	for (const auto& step : steps) {
		plane.doBonusBullet(step.delta, 0, {});
		EXPECT_EQ(plane.bulletLevel, step.level);
		EXPECT_EQ(plane.getPropsPrecent(), step.factor);
	}
	EXPECT_TRUE(plane.isSuper());
	plane.doBonusScore(10, 0);
	EXPECT_EQ(g->_dataPlayer->score, 20) << "points count twice";
	// The added second moves the end to about 6 s: still on after 5.9 s, over after 6.1 s. The
	// plane then drops from level 4 to 3, and its factor from 2.5 to 2.
	plane.incSuperTime(1);
	play(5.9f);
	EXPECT_TRUE(plane.isSuper());
	play(0.2f);
	EXPECT_FALSE(plane.isSuperOrLeaving());
	EXPECT_EQ(plane.bulletLevel, BulletUpgrade3);
	EXPECT_EQ(plane.getPropsPrecent(), 2);
}

TEST_F(PlaneTest, ShieldsEndInTime) {
	DataPlane& plane = fly();
	plane.doBonusShield(3, 0);
	// 3 + 1 makes a shield of 4 s beside an electromagnetic one of 2 s. The looks at 1.9, 2.1 and
	// 4.1 s fall on either side of both ends.
	plane.incShieldTime(1);
	plane.doBonusElectromagnetic(2, 0);
	play(1.9f);
	EXPECT_TRUE(plane.isElectromagneticOn());
	play(0.2f);
	EXPECT_FALSE(plane.isElectromagneticOn());
	EXPECT_TRUE(plane.isShieldOn());
	play(2);
	EXPECT_FALSE(plane.isShieldOn());
	// More time prolongs a shield that is on, but doesn't start one.
	plane.incShieldTime(1);
	EXPECT_FALSE(plane.isShieldOn());
}

TEST_F(PlaneTest, AFoundShieldHolds) {
	DataPlane& plane = fly();
	const std::vector<InfoBonus>* found = g->_mgrBonus->getSetInfoBonus(401);
	ASSERT_TRUE(found);
	// How long this shield lasts comes from the bonus row and not from the test; it has to be more
	// than 5 s.
	DataBonus::create(found->front(), {})->pickUp(plane, {});
	play(5);
	EXPECT_TRUE(plane.isShieldOn());
}

TEST_F(PlaneTest, FollowsTheFingerInsideTheField) {
	DataPlane& plane = fly();
	const auto* hull = dynamic_cast<Skeleton*>(plane.getNode());
	// Moves the plane by one step of the finger and tells which animation the hull plays right
	// after it.
	const auto pull = [&](Vec2 way) {
		plane.setNextFlyDelta(way);
		return hull->movement();
	};
	EXPECT_EQ(pull({3, 50}), "Stand");
	EXPECT_EQ(pull({-5, 0}), "Left");
	EXPECT_EQ(pull({5, 0}), "Right");
	// The plane began at the origin: 3 - 5 + 5 is 3 across, and 50 up. A step of 3 to the side was
	// too small to tilt the hull, a step of 5 was enough.
	EXPECT_EQ(plane.position(), (Vec2{3, 50}));
	pull({9999, 9999});
	// Each axis is limited by itself: 300 to the side, and half a hull below 568 at the top.
	EXPECT_EQ(plane.position(), (Vec2{300, 568 - hull->size().height / 2}));
	play(5);
	EXPECT_EQ(hull->movement(), "Stand") << "it should have turned back by itself";
	plane.doSuper(true);
	EXPECT_EQ(pull({-50, 0}), "Super");
}

TEST_F(PlaneTest, FliesInAndAwayByItself) {
	DataPlane& plane = fly();
	// Both callbacks append to it, so the final text proves their order and that each was called
	// once.
	std::string told;
	plane.doActionAppear([&] { told += "in "; });
	EXPECT_LT(plane.position().y, RECT_GAME.y);
	play(3);
	EXPECT_EQ(plane.position(), (Vec2{0, -300}));
	plane.doActionWin([&] { told += "away"; });
	play(1.4f);
	EXPECT_EQ(plane.position(), (Vec2{0, -300})) << "it should stay for a moment";
	play(2);
	EXPECT_GT(plane.position().y, RECT_GAME.maxY());
	EXPECT_EQ(told, "in away");
}

TEST_F(PlaneTest, AFriendFollowsAtADistance) {
	DataPlane& plane = fly();
	// The friend is built from parts handed over beforehand, one of each of these four types.
	for (const int type : {301001, 401001, 501001, 601001}) {
		Props part{};
		part.typeId = type;
		part.level = 1;
		g->_mgrPlane->setFriendEquData(part);
	}
	DataPlane* other = g->_mgrPlane->createFriendPlane();
	ASSERT_TRUE(other);
	other->getNode()->pos = {0, -10};
	// 14 steps of 10 bring the plane to 140, which is 150 above the friend at -10. The 20 steps
	// below bring it to 340, and now the friend has to come along, 150 to 210 behind.
	for (int step = 0; step < 14; ++step) plane.setNextFlyDelta({0, 10});
	EXPECT_EQ(other->position(), (Vec2{0, -10})) << "so near it waits";
	for (int step = 0; step < 20; ++step) plane.setNextFlyDelta({0, 10});
	const float behind = plane.position().y - other->position().y;
	EXPECT_GE(behind, 150);
	EXPECT_LE(behind, 210);

	plane.doActionAppear({});  // as the next plane does
	play(2);
	const Vec2 below = other->position();
	plane.setNextFlyDelta({0, 10});
	EXPECT_EQ(other->position(), below) << "it doesn't go back to where it was before";
}

TEST_F(PlaneTest, HurtsEnemiesThatItTouches) {
	// min(id) picks an action that exists, so the new enemy refers to a valid row whatever the
	// content holds.
	sql("INSERT INTO enemy (id, id_enemy_type, id_animation, id_enemy_action, hp, damage_impact) "
	    "SELECT 1, 1, 211, min(id), 9000, 100 FROM enemy_action");
	sql("UPDATE plane_weapon1st SET damage_impact = 500");
	sql("UPDATE const SET v_real = 3.0 WHERE id = 1119");
	// These managers have read their tables already, so they are initialised again after the
	// changes above.
	g->_mgrConst->init();
	g->_mgrEnemy->init();
	g->_mgrPlane->init();
	// Puts a new plane on the middle of a new enemy. The impact zone is calculated after the move,
	// since it depends on the position, and the losses are taken before resetEnemy() ends the
	// enemy.
	const auto lost = [](bool shielded) {  // by the plane and by the enemy, in two frames
		DataPlane* plane = g->_mgrPlane->createPlane(1);
		const DataEnemy* enemy = g->_mgrEnemy->createEnemy(1, {});
		plane->getNode()->pos = enemy->world.middle();
		if (shielded) plane->doBonusShield(5, 0);
		plane->calcImpactZone();
		for (int frame = 0; frame < 2; ++frame) g->_mgrPlane->onUpdateEnd(FRAME);
		const std::pair both(1000 - plane->hp, 9000 - enemy->hp);
		g->_mgrEnemy->resetEnemy();
		return both;
	};
	// Two frames of contact cost each side one hit, not two.
	EXPECT_EQ(lost(false), std::pair(100, 500));
	// With a shield the plane loses nothing, and the enemy loses 500 times the constant 3.0 set
	// above.
	EXPECT_EQ(lost(true), std::pair(0, 1500));
}

// Skills of equipment, each of which waits for something.
class EquipmentSkillTest : public PlaneTest {
protected:
	// Takes the values of the eight columns after the id, in the order of the INSERT. The items
	// are cleared and their tables read again before equipPlane(), so that the plane is built from
	// parts that know the skill.
	DataPlane& flyWith(const char* skill) {
		sql("INSERT INTO item_skill (id, id_item_skill_type, id_item_skill_condition, recovery, addup, maxlimit, "
		    "trigger, duration, probability) VALUES (77, " +
		    std::string(skill) + ")");
		sql("UPDATE item_type SET skill = 77 WHERE id = 501001");
		g->_mgrItem->clear();
		static_cast<ItemTables&>(*g->_mgrItem).init();
		equipPlane();
		return fly();
	}
};

TEST_F(EquipmentSkillTest, GathersHitsUntilItHeals) {
	DataPlane& plane = flyWith("2, 1, 0.5, 100.0, 40.0, 0.0, 0.0, 0.0");
	// 30 + 50 is 80 and stays below the addup of 100; the third hit makes 120 and sets off the
	// healing, which maxlimit holds at 40. The pause after each hit lets the blinking end, or the
	// next one wouldn't count.
	for (const int hit : {30, 50, 40}) {
		plane.doHurt(hit, 0);
		play(1.6f);
	}
	EXPECT_EQ(plane.hp, 1000 - 120 + 40);
}

TEST_F(EquipmentSkillTest, HealsByTheClock) {
	DataPlane& plane = flyWith("2, 2, 20.0, 0.0, 0.0, 0.5, 0.0, 0.0");
	plane.doHurt(500, 0);
	// With a trigger of 0.5 s, two rounds of 20 points fit into 1.1 s: 500 + 40.
	play(1.1f);
	EXPECT_EQ(plane.hp, 540);
}

TEST_F(EquipmentSkillTest, DoesntStartItselfAgain) {
	DataPlane& plane = flyWith("4, 3, 0.0, 0.0, 0.0, 0.0, 9.0, 0.0");
	plane.doBonusShield(1, 0);  // it answers a shield with a longer one, and so with itself
	// Outlasts the shield of 1 s, so the one that is still on must be the answer of 9 s.
	play(2);
	EXPECT_TRUE(plane.isShieldOn());
}

TEST_F(PlaneTest, EnergyComesWithTimeAndFillsBars) {
	fly();
	MgrPlane& planes = *g->_mgrPlane;
	// The second number is added to what is there: 45 points fill two bars of 20, and the 5 left
	// over don't show. The 9999 below stops at the maximum.
	planes.setPowerEnergy(0, 45);
	EXPECT_EQ(planes.getpowerProgress(), 2);  // of 20 each
	const int before = planes.getPowerEnergy();
	play(2.1f);
	EXPECT_GT(planes.getPowerEnergy(), before);
	planes.setPowerEnergy(0, 9999);
	EXPECT_EQ(planes.getPowerEnergy(), planes.getpowerEnergyMax());
	planes.resetPlane();
	EXPECT_EQ(planes.getPowerEnergy(), 0);
}

TEST_F(PlaneTest, WhoGoesDownKeepsWhatItHasLeft) {
	equipPlane(Group2);
	equipPlane(Group4);
	MgrPlane& planes = *g->_mgrPlane;
	// The order matters: the state of the leaving plane is stored before fly() replaces it, and
	// the stored state of the next one is applied once that plane exists.
	const auto change = [&](int from, int to) {
		planes.cachePlane(from);
		fly(to);
		planes.initCachePlane(to);
	};
	fly().doHurt(300, 0);
	change(1, 2);
	EXPECT_EQ(planes.getDataPlane()->hp, 1000);
	planes.getDataPlane()->doHurt(5000, 0);
	EXPECT_EQ(planes.findLivingGroup(), 1);
	// The search starts behind the given group: 2 was shot down and 3 was never equipped, so 4 is
	// next.
	EXPECT_EQ(planes.findLivingGroup(1), 4);
	change(2, 1);
	EXPECT_EQ(planes.getDataPlane()->hp, 700);
	EXPECT_EQ(planes.getNextPlaneComeUp(true)->getGroupId(), 4);
	planes.resetPlane();
	EXPECT_EQ(planes.findLivingGroup(1), 2) << "a new fight begins with all planes";
}

}  // namespace
