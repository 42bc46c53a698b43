// Enemies: how they walk along their chains, what becomes of them when they are hurt, and who finds them.
#include <cmath>

#include "GameTest.h"
#include "app/frame/LayerBase.h"
#include "content/DbMgrSqlite.h"
#include "content/MgrAnimation.h"
#include "fight/MgrEffect.h"
#include "fight/enemy/DataEnemyBoss.h"
#include "fight/enemy/MgrEnemy.h"
#include "player/DataPlayer.h"

namespace {

// The sample's tables, a cloud, and one skeleton. Its movements A to D take ten frames and carry it down by 1, 10, 100 and
// 0 points; D loops.
struct FoePack {
	FoePack() {
		std::filesystem::create_symlink(std::string(CONTENT_PACK) + "game.db", files.path + "game.db");
		std::string movements = R"({"name": "Stand", "frames": 30})";
		for (const auto& [name, way] : {std::pair('A', 1), {'B', 10}, {'C', 100}, {'D', 0}})
			movements += std::string(R"(, {"name": ")") + name + R"(", "frames": 10, "loop": )" +
			             (way ? "false" : "true") +
			             R"(, "tracks": [{"bone": "Foe", "does": "move", "keys": [[0, 0, 0], [10, 0, )" +
			             std::to_string(-way) + "]]}]}";
		files.write("Animation/Foe.ExportJson",
		            R"({"box": [-50, -40, 100, 80], "contour": [[-50, -40], [50, 40]], "bones": [{"name": "Foe"}],)"
		            R"("movements": [)" +
		                movements + "]}");
		std::filesystem::create_symlink(std::string(CONTENT_PACK) + "Animation/Enemy_Cloud.png",
		                                files.path + "Animation/Cloud.png");
	}
	const TestFolder files;
};

class EnemiesTest : FoePack, public GameTest {
protected:
	EnemiesTest() : GameTest(files.path) {
		run(make<SceneRoot>());
		g->init();
		sql({"DELETE FROM enemy", "DELETE FROM enemy_action", "DELETE FROM boss_action", "DELETE FROM boss_move",
		     "DELETE FROM effect",
		     "INSERT INTO animation (id, type, export_json) VALUES (900, 0, 'Foe'), (901, 1, 'Cloud')",
		     "INSERT INTO effect VALUES (900, 900, 0.0, 0.0, 1.0), (109, 900, 0.0, 0.0, 1.0)"});
		for (int type = EnemyNormal; type <= EnemyShield; ++type)
			sql({format(
			    "INSERT INTO enemy (id, id_enemy_type, id_animation, id_enemy_action, hp, score, x_offset, y_offset, "
			    "id_effect_explosion) VALUES (%d, %d, %d, 1, 100, 7, 0.0, 300.0, 900)",
			    {type, type, type == EnemyCloud ? 901 : 900})});
		g->_mgrAnimation->init();
		g->_mgrEffect->init();
		stage->running()->add(make<Field<TypeLayerEnemy>>());
		stage->running()->add(make<Field<TypeLayerEffect>>());
	}
	~EnemiesTest() override {
		g->_mgrEnemy->resetEnemy();
		g->_mgrEffect->resetEffect();
	}

	template <TypeLayer kind>
	struct Field : LayerBase {
		Field() : LayerBase(kind) {}
	};

	static void sql(const std::vector<std::string>& statements) {
		for (const std::string& each : statements) ASSERT_TRUE(g->_dbMgr->update(each.c_str())) << each;
	}
	// There is one enemy of each type, whose id it is and who begins with row 1; the test adds the chains.
	static void begin(const std::vector<std::string>& statements = {}) {
		sql(statements);
		g->_mgrEnemy->init();
	}
	static DataEnemy* add(int id) { return g->_mgrEnemy->createEnemy(id); }

	void play(int frames) {
		for (int i = 0; i < frames; ++i) {
			g->_mgrEnemy->onUpdateBegin(1 / 60.0f);
			g->_mgrEnemy->calcImpactZone();
			g->_mgrEffect->onUpdateEnd(1 / 60.0f);
			stage->step();
		}
	}
	// What it plays, looked at in the middle of each play; "-" when it has gone.
	std::string watch(const DataEnemy* enemy, int plays) {
		const int id = enemy->id;
		std::string seen;
		for (int i = 0; i < plays; ++i) {
			play(5);
			DataEnemy* found = g->_mgrEnemy->findDataEnemy(id);
			seen += found ? dynamic_cast<Skeleton&>(*found->getNode()).movement() : "-";
			play(5);
		}
		return seen;
	}
};

TEST_F(EnemiesTest, NormalOnesPlayTheirRowsByStage) {
	// id, id_next, action, action_stage, action_play_time, action_delay_time, a bullet group and its delay
	begin(
	    {"INSERT INTO enemy_action VALUES (1, 2, 'A', 1, 5, 0.0, 0, 0.0), (2, 3, 'B', 2, 3, 0.0, 0, 0.0), "
	     "(3, 0, 'C', 4, 2, 0.0, 0, 0.0), (4, 5, 'A', 3, 0, 0.3, 0, 0.0), (5, 0, 'B', 3, 0, 0.0, 0, 0.0)",
	     "UPDATE enemy SET id_enemy_action = 4 WHERE id = 4", "UPDATE enemy SET id_enemy_action = 99 WHERE id = 3"});
	const DataEnemy* loops = add(EnemyNormal);
	EXPECT_EQ(watch(loops, 9), "ABBBCCBBB");
	EXPECT_EQ(std::lround(loops->getActionBonePos().y), 300 - 1 - 30 - 200 - 30)
	    << "each play goes on from the last one";
	EXPECT_EQ(watch(add(EnemyMeteorite), 5), "AAAB-") << "it leaves, after a pause of 18 frames before B";
	EXPECT_EQ(g->_dataPlayer->score, 0);
	EXPECT_FALSE(add(EnemyMissile)) << "there is no such row";
}

TEST_F(EnemiesTest, OthersWalkBossRowsAndStay) {
	// id, id_next, hold_time, action, action_delay, a bullet group and its delay, id_boss_move, id_boss
	begin({"INSERT INTO boss_move VALUES (5, 0, 0.1, 200, 50)",
	       "INSERT INTO boss_action VALUES (1, 2, 3, 'A', 0.0, 0, 0.0, 0, 0), (2, 3, 3, 'D', 0.0, 0, 0.0, 0, 0), "
	       "(3, 2, 0, 'B', 0.0, 0, 0.0, 5, 0), (4, 0, 1, 'A', 0.0, 0, 0.0, 0, 0)",
	       "UPDATE enemy SET id_enemy_action = 4 WHERE id = 13", "UPDATE enemy SET id_enemy_action = 99 WHERE id = 6"});
	DataEnemy* loops = add(EnemyFodder);
	EXPECT_EQ(watch(loops, 8), "AAADBDBD");
	EXPECT_NEAR(loops->getNode()->pos.x, 200, 1);
	EXPECT_EQ(watch(add(EnemyArmouredFodder), 3), "AAA") << "it rests in its last pose";
	ASSERT_TRUE(add(EnemyAircraft)) << "it can be shot without a chain, too";
}

TEST_F(EnemiesTest, TheKilledLeaveAtOnceAndOnlyOnce) {
	begin();
	DataEnemy* enemy = add(EnemyFodder);
	const Ptr<Node> node = enemy->getNode();
	EXPECT_EQ(enemy->doHurt(33, 0), 33);
	EXPECT_EQ(enemy->hpPercent(), 67);
	enemy->doHurt(67, 0);
	EXPECT_FALSE(g->_mgrEnemy->findDataEnemy(enemy->id));
	EXPECT_FALSE(node->parent());
	enemy->doHurt(5, 0);  // by who still holds it in this frame
	EXPECT_EQ(g->_dataPlayer->score, 7);

	add(EnemyFodder)->hp = 0;  // a status effect does so without a hit
	play(1);
	EXPECT_TRUE(g->_mgrEnemy->isAllEnemyDead());
	EXPECT_EQ(g->_dataPlayer->score, 14);
}

TEST_F(EnemiesTest, NobodyWaitsForFiresAndClouds) {
	begin();
	DataEnemy *fire = add(EnemyFire), *cloud = add(EnemyCloud), *fodder = add(EnemyFodder);
	ASSERT_TRUE(fire && cloud && fodder);
	MgrEnemy& enemies = *g->_mgrEnemy;
	EXPECT_FALSE(enemies.isAllEnemyDead());
	EXPECT_EQ(enemies.calcNearestEnemy({}), fodder) << "nothing aims at them";
	enemies.damageByBom(1000);
	EXPECT_EQ(enemies.getLiveEnemies(), (std::vector{fire, cloud}));
	EXPECT_TRUE(enemies.isAllEnemyDead());
	enemies.SkillclearEnemyByType(EnemyFire);
	play(1);
	EXPECT_EQ(enemies.getLiveEnemies(), std::vector{cloud});
	enemies.clearAllEnemy(true, EnemyNone);
	EXPECT_TRUE(enemies.getLiveEnemies().empty());
}

TEST_F(EnemiesTest, TheSecondFormComesWhereTheFirstHasExploded) {
	begin({"INSERT INTO boss_action VALUES (1, 0, 1, 'B', 0.0, 0, 0.0, 0, 200)",
	       "INSERT INTO enemy (id, id_enemy_type, id_animation, id_enemy_action, hp) VALUES (200, 2, 900, 1, 50)"});
	MgrEnemy& enemies = *g->_mgrEnemy;
	DataEnemy* first = add(EnemyBoss);
	play(20);
	const Vec2 place = first->getActionBonePos();
	const int id = first->id;
	first->doHurt(100, 0);
	EXPECT_FALSE(enemies.findDataEnemy(id) || enemies.calcNearestEnemy({})) << "nothing aims at it while it explodes";
	for (int frame = 0; frame < 25; ++frame) {
		EXPECT_FALSE(enemies.isAllEnemyDead() || enemies.isBossEmpty());
		play(1);
	}

	play(10);
	auto* second = dynamic_cast<DataEnemyBoss*>(enemies.findCurrentBoss());
	ASSERT_TRUE(second && second->row.id == 200);
	EXPECT_EQ(second->getNode()->pos, place);
	second->doHurt(50, 0);
	play(120);
	EXPECT_TRUE(enemies.isBossEmpty()) << "no third one comes, whatever its rows say";
}

TEST_F(EnemiesTest, FindsTargets) {
	begin({"INSERT INTO enemy_action VALUES (1, 0, 'D', 0, 0, 0.0, 0, 0.0)"});
	const auto at = [](TypeEnemy type, float x, float y) {
		DataEnemy* enemy = g->_mgrEnemy->createEnemy(type, {x, y});
		EXPECT_TRUE(enemy);
		return enemy;
	};
	DataEnemy *const missile = at(EnemyMissile, 0, 300), *const stealth = at(EnemyStealth, 0, 100),
	                 *const near = at(EnemyFodder, 0, 200), *const far = at(EnemyFodder, 150, 500);
	const MgrEnemy& enemies = *g->_mgrEnemy;
	EXPECT_EQ(enemies.calcNearestEnemy({0, 290}), near);
	EXPECT_EQ(enemies.calcNearestEnemy({0, 290}, near->id), stealth);
	EXPECT_EQ(enemies.calcNearestEnemy({0, 290}, 0, 101), nullptr);
	EXPECT_EQ(enemies.calcNearestEnemyByTrack({0, 0}), near);
	EXPECT_EQ(enemies.calcFarestestEnemy({0, 0}), far);
	EXPECT_EQ(enemies.calcNearestEnemyInVerticalDirection({0, 150}, true, -5), near);
	EXPECT_EQ(enemies.calcNearestEnemyInVerticalDirection({0, 150}, false, -5), stealth);
	EXPECT_EQ(enemies.calcNearestEnemyInVerticalDirection({200, 0}, true, -5), far) << "it reaches half into the beam";
	EXPECT_EQ(enemies.calcNearestEnemyInVerticalDirection({200, 0}, true, 5), nullptr);
	EXPECT_EQ(enemies.doImpact(Polygon::turned({-5, 290, 10, 10}, 0, {})), missile);
}

TEST_F(EnemiesTest, MissilesFallAfterTheirWarning) {
	begin({"INSERT INTO enemy_action VALUES (1, 0, 'C', 3, 1, 0.0, 0, 0.0)"});
	g->_mgrEnemy->pushInfoEnemyRandom({EnemyMissile, {70, 0}, 0.5f});
	play(55);
	EXPECT_TRUE(g->_mgrEnemy->isAllEnemyDead());
	play(10);
	const auto live = g->_mgrEnemy->getLiveEnemies();
	ASSERT_EQ(live.size(), 1u);
	EXPECT_EQ(live[0]->getNode()->pos, (Vec2{70, 568}));
	EXPECT_TRUE(g->_mgrEnemy->isAllEnemyDeadExceptRandAndMeteo());
	EXPECT_FALSE(g->_mgrEnemy->isAllEnemyDead());
}

}  // namespace
