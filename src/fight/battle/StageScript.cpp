#include "fight/battle/StageScript.h"

#include <algorithm>
#include <array>

#include "app/Global.h"
#include "app/utils/getRand.h"
#include "content/MgrMap.h"
#include "content/MgrSound.h"
#include "entities/InfoEnemy.h"
#include "fight/MgrEffect.h"
#include "fight/battle/DataBattle.h"
#include "fight/enemy/DataEnemy.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/DataPlane.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerBg.h"
#include "fightui/LayerGuiFight.h"
#include "hub/stages/DataTollgate.h"
#include "hub/stages/MgrTollgate.h"

namespace {

constexpr float topEdge = 568;
constexpr std::array<float, 7> EnemyRandomPosX{-240, -160, -80, 0, 80, 160, 240};
constexpr std::array<float, 8> EnemyMoveRandomPosX{-40, 40, -120, 120, -200, 200, 280, -280};
constexpr std::array<float, 5> EnemyMeteoritePosX{-256, -128, 0, 128, 256};

}  // namespace

void StageScript::play(float dt) {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	const bool dashesOn = _battle.getState() == BattleDeadSprint;
	if (!plane || (_battle.getState() > BattleBoss && !dashesOn)) return;  // won, lost or left
	if (isLost(*plane) && !dashesOn) {
		_battle.doState(BattleLost);
		return;
	}
	DataTollgate* stage = this->stage();
	if (!stage) return;

	_sinceLast += dt;
	while (!stage->tollgateData.empty()) {
		const InfoTollgateData row = stage->tollgateData.front();
		if (mustWait(row.who)) {
			_sinceLast -= dt;  // the row's own delay begins when its wait is over
			return;
		}
		if (_sinceLast < row.when) return;
		_sinceLast = dt = 0;
		if (!carryOut(row.who, row.what)) return;
		log("InfoTollgateData: id=%d, when=%f, who=%d, what=%d", row.id, row.when, row.who, row.what);
		stage->tollgateData.pop_front();
	}
	doSection();  // also where a stage forgets to say so
}

bool StageScript::isLost(const DataPlane& plane) const { return plane.isDown(); }

DataTollgate* StageScript::stage() { return g->_mgrTollgate->getCurTollgateData(); }

bool StageScript::mustWait(int who) {
	if (who == WaitForAll) return !g->_mgrEnemy->isAllEnemyDead();
	if (who == WaitForFighters) return !g->_mgrEnemy->isAllEnemyDeadExceptRandAndMeteo();
	return false;
}

bool StageScript::carryOut(int who, int what) {
	switch (who) {
		case Music: g->_mgrSound->playBackgroundMusic(what); return true;
		case Background: showBackground(what); return true;
		case Sound: g->_mgrSound->playEffect(what); return true;
		case Effect: g->_mgrEffect->createEffect(what, {}); return true;
		case Enemy: return doEnemy(what);
		case Boss: return doBoss(what);
		case WaitForAll:
		case WaitForFighters: return true;
		case SectionEnd: return doSection();
		default: log("The stage's script asks for %d, which means nothing", who); return true;
	}
}

void StageScript::showBackground(int map) {
	const std::string& layout = g->_mgrMap->findById(map);
	auto* background = findScreen<LayerBg>();
	if (background && !layout.empty()) background->setBgData(layout, 1);
}

bool StageScript::doEnemy(int id) {
	if (_battle.getState() == BattleWaitPlane) _battle.doShowPlane();
	if (_battle.getState() < BattleOpenFire) return false;
	const InfoEnemy* row = g->_mgrEnemy->findInfoEnemy(id);
	if (!row) {
		log("The stage's script asks for enemy %d, whom nobody knows", id);
		return true;  // waiting for him would stop the stage for good
	}
	switch (row->id_enemy_type) {
		case EnemyMissile:
		case EnemyMovingMissile: doRandom(*row); break;
		case EnemyMeteorite: doMeteorites(*row); break;
		default: g->_mgrEnemy->createEnemy(id);
	}
	return true;
}

// Missiles: the id ends in their number. They are announced one after the other.
void StageScript::doRandom(const InfoEnemy& row) {
	const bool moving = row.id_enemy_type == EnemyMovingMissile;
	const int count = row.id % (moving ? 10 : 10000);
	int column = getRangRandom(0, EnemyRandomPosX.size() - 1);
	for (int i = 0; i < count; ++i) {
		column = (column + 1) % EnemyRandomPosX.size();
		const float x =
		    moving ? EnemyMoveRandomPosX[getRangRandom(0, EnemyMoveRandomPosX.size() - 1)] : EnemyRandomPosX[column];
		g->_mgrEnemy->pushInfoEnemyRandom({row.id, {x, topEdge}, row.v_integer1 ? i * row.v_float1 : 0, moving});
	}
}

void StageScript::doMeteorites(const InfoEnemy& row) {
	std::array<float, EnemyMeteoritePosX.size()> places = EnemyMeteoritePosX;
	const int count = std::min<int>(row.id % 10, places.size());
	for (int i = 0; i < count; ++i) {
		std::swap(places[i], places[getRangRandom(i, places.size() - 1)]);
		g->_mgrEnemy->createEnemy(row.id, {places[i], topEdge});
	}
}

bool StageScript::doBoss(int id) {
	switch (_battle.getState()) {
		case BattleSkillSprint: _battle.deductSprintBySkill(); [[fallthrough]];
		case BattleFighting: _battle.doState(BattleBossStory); return false;
		case BattleWaitPlane:
			if (!_battle.isPlaneShown()) {
				_battle.doShowPlane();
				return false;
			}
			[[fallthrough]];
		case BattleBoss: break;
		default: return false;
	}
	return createBoss(id);
}

bool StageScript::createBoss(int id) {
	if (auto* hud = findScreen<LayerGuiFight>()) hud->showNewGuide();
	DataEnemy* boss = g->_mgrEnemy->createEnemy(id);
	bossCame(boss);
	if (!boss) {
		_battle.setOpenFire();
		if (_battle.getState() == BattleBoss) _battle.doState(BattleFighting);
	}
	return true;
}

bool StageScript::doSection() {
	if (_battle.getState() == BattleSkillSprint) _battle.deductSprintBySkill();
	const TypeBattleState state = _battle.getState();
	if (state != BattleFighting && state != BattleBoss) return state > BattleBoss;
	return g->_mgrEnemy->isAllEnemyDead() && _battle.doState(BattleClosingStory);
}
