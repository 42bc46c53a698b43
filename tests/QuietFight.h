// A running fight in which nothing happens by itself: a plane with 1000 hit points at (0, -300), and an enemy with as many
// that neither moves nor fires, out of its fire. Enemy 1 is of that kind.
#pragma once

#include <cmath>

#include "GameTest.h"
#include "app/scenes/SceneFight.h"
#include "content/DbMgrSqlite.h"
#include "content/MgrSetting.h"
#include "equipPlane.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "hub/stages/MgrTollgate.h"

class QuietFight : public GameTest {
protected:
	QuietFight() {
		run(make<SceneRoot>());
		g->init();
		sql("UPDATE item_type SET hp_init = 1000.0, skill = 0");
		sql("UPDATE const SET v_integer = 0 WHERE id = 1313");  // no critical hits by luck
		sql("DELETE FROM tollgate_data WHERE id_tollgate_section = 1001");
		sql("INSERT INTO tollgate_data (id, id_tollgate_section, `when`, who, what) VALUES (1, 1001, 0, 300, 1), (2, "
		    "1001, 9999, 905, 0)");
		sql("INSERT INTO enemy (id, id_enemy_type, id_animation, hp, score, x_offset, y_offset, enemy_quality) "
		    "VALUES (1, 12, 222, 1000, 70, 250.0, -200.0, 1)");
		g->initPart();
		g->_mgrSetting->setFightControlValue(FightControlOff);  // a drag would open the quick actions
		equipPlane();
		g->_mgrTollgate->setDataTollgateCur(g->_mgrTollgate->FindTollgateBySid(1001));
		g->_dataPlayer->setSceneKind(InFight);
		stage->replace(SceneFight::create());
		for (int frame = 0; frame < 900 && g->_mgrEnemy->getLiveEnemies().empty(); ++frame) stage->step();
		plane = g->_mgrPlane->getDataPlane();
		enemy = g->_mgrEnemy->getLiveEnemies().at(0);
	}

	static void sql(const std::string& text) { ASSERT_TRUE(g->_dbMgr->update(text.c_str())) << text; }
	void play(float seconds) const { stage->step(std::lround(seconds * 60)); }

	DataPlane* plane = nullptr;
	DataEnemy* enemy = nullptr;
};
