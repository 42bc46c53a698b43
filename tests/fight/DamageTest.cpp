// How much a shot takes of its victim.
#include "QuietFight.h"
#include "content/DbMgrSqlite.h"
#include "content/MgrConst.h"
#include "fight/DamageFormulas.h"
#include "fightui/LayerPlane.h"
#include "player/DataPlayer.h"
#include "weapons/bullets/DataBullet.h"

namespace {

class DamageTest : public GameTest {
protected:
	DamageTest() {
		g->init();
		sql("DELETE FROM ability_despise");
		sql("DELETE FROM trajectory_interval");
		sql("INSERT INTO ability_despise (id, type, dalta_lev, usr_atk_mst_min, usr_atk_mst_max, usr_atk_boss_min, "
		    "usr_atk_boss_max) VALUES (1, 1, 100, 0.01, 0.04, 0.001, 0.002), (2, 1, 1000, 0.1, 0.5, 0.0, 1.0), "
		    "(3, 2, 0, 0.0, 1.0, 0.0, 1.0)");
		sql("INSERT INTO trajectory_interval VALUES (1, 3, 1, 1, 2, 1, 5, 1.0, 1.0, 0.5, 1.0, 0.1)");
		criticalChance(0);
		g->_damageFormulas->init();
	}

	static void sql(const std::string& text) { ASSERT_TRUE(g->_dbMgr->update(text.c_str())) << text; }
	static void criticalChance(int percent) {
		sql("UPDATE const SET v_integer = " + std::to_string(percent) + " WHERE id = 1313");
		sql("UPDATE const SET v_integer = " + std::to_string(100 - percent) + " WHERE id = 1314");
		g->_mgrConst->init();
	}

	// Of a player's shot on an enemy with 1000 hit points.
	static int damage(float attack, int shotId = 99000, InfoEnemy enemy = {}) {
		enemy.hp = 1000;
		if (!enemy.enemy_quality) enemy.enemy_quality = 1;
		InfoBullet row;
		InfoBulletWave wave;
		row.id = shotId;
		wave.atk_init = attack - 2;
		wave.atk_growth = 2;
		struct Resting : DataBullet {
			using DataBullet::DataBullet;
			bool doAction() override { return true; }
		} shot(Shot{{CampPlayer, 1, 1, 2}, row, wave, {}});
		return g->_damageFormulas->getDamage(shot, enemy, true, 0);
	}
};

TEST_F(DamageTest, StaysWithinWhatTheForcesAllow) {
	InfoEnemy boss, strange, armoured;
	boss.id_enemy_type = EnemyBoss;
	strange.enemy_quality = 2;
	armoured.defense = 40;
	g->_dataPlayer->forces = 100;
	EXPECT_EQ(damage(25.2f), 26);
	EXPECT_EQ(damage(5), 10);
	EXPECT_EQ(damage(50), 40);
	EXPECT_EQ(damage(50, 99000, boss), 2);
	EXPECT_EQ(damage(50, 99000, armoured), 20);
	EXPECT_EQ(damage(50, 3207), 10) << "two shots share what half a second may do";
	EXPECT_EQ(damage(50, 3512), 1) << "five shots, ten times a second";
	g->_dataPlayer->forces = 101;
	EXPECT_EQ(damage(50), 100);
	g->_dataPlayer->forces = 5000;
	EXPECT_EQ(damage(50), 100) << "the last row counts for all above it";
	EXPECT_EQ(damage(50, 99000, strange), 50);
	criticalChance(100);
	EXPECT_EQ(damage(50, 99000, strange), 100);
}

// What the plane takes of an enemy in three seconds, with parts of this level.
struct Firepower : QuietFight {
	explicit Firepower(int level) {
		for (const int type : {301001, 401001, 601001}) {
			Props part = g->_mgrItem->queryItemByidType(type).front()->getDataItem();
			part.level = static_cast<std::uint16_t>(level);
			g->_mgrItem->ModifyItem(part);
		}
		sql("DELETE FROM ability_despise");  // no bounds for weak and strong
		g->_damageFormulas->init();
		findScreen<LayerPlane>()->addPlaneForPVP(Group1, false);
		constexpr int plenty = 10000000;
		enemy->hp = enemy->maxHp = plenty;
		enemy->getNode()->pos = {0, 100};
		play(3);
		damage = plenty - enemy->hp;
	}
	void TestBody() override {}
	int damage = 0;
};

TEST(Damage, GrowsWithTheLevelOfTheParts) {
	const int before = Firepower(1).damage;
	ASSERT_GT(before, 0);
	EXPECT_NEAR(Firepower(6).damage, 1.5 * before, 0.02 * before) << "a tenth with each level";
}

}  // namespace
