#include "fight/battle/DataBattlePVP.h"

#include <algorithm>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "content/MgrSound.h"
#include "fight/enemy/DataEnemy.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerGuiFight.h"
#include "hub/stages/DataTollgate.h"
#include "hub/stages/MgrTollgate.h"
#include "pvp/MgrBattlePVP.h"
#include "pvp/MgrPVPBoss.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

constexpr int raidMusic = 101;
constexpr float secondsBeforeNextPlane = 1, secondsBeforeEnd = 2;

DataPlane* plane() { return g->_mgrPlane->getDataPlane(); }

bool bossFights() {
	return std::ranges::any_of(g->_mgrEnemy->getLiveEnemies(),
	                           [](const DataEnemy* enemy) { return enemy->is(EnemyBoss) && !enemy->released; });
}

class RaidScript : public StageScript {
public:
	explicit RaidScript(DataBattlePVP& battle) : StageScript(battle), _raid(battle) {}

private:
	static constexpr int OtherBoss = 820;

	bool isLost(const DataPlane& plane) const override { return plane.isPvpDead(); }

	DataTollgate* stage() override { return g->_mgrTollgate->setPVPTollgateCur(); }

	bool carryOut(int who, int what) override {
		if (who == WaitForAll || who == WaitForFighters) return doSection();
		if (who != OtherBoss) return StageScript::carryOut(who, what);
		if (_raid.getState() != BattleWaitPlane) return StageScript::carryOut(Boss, what);
		_raid.doShowPlane();
		return false;
	}

	// A stage ends with its boss. False: its script isn't played any further.
	bool doSection() override {
		if (_raid.getState() == BattleSkillSprint) _raid.deductSprintBySkill();
		if (_raid.getState() != BattleFighting || !g->_mgrEnemy->isAllEnemyDead()) return false;
		_raid.nextTollgate();
		return false;
	}

	void bossCame(DataEnemy* boss) override {
		if (boss) _raid.bossCame(*boss);
	}

	DataBattlePVP& _raid;
};

}  // namespace

DataBattlePVP::DataBattlePVP() : DataBattle(std::make_unique<RaidScript>(*this)) {}

bool DataBattlePVP::begin() {
	_bossIndex = 0;
	_bossAwaited = _clockRests = _maskShown = false;
	_phase = _bossLived = _downFor = 0;
	g->_mgrBattlePVP->noPlaneLeft = false;
	g->_mgrEnemy->raidBosses.begin(g->_mgrBattlePVP->joinKind);
	g->_mgrSound->playBackgroundMusic(raidMusic);
	return true;
}

void DataBattlePVP::waitPlane() {
	if (g->_mgrTollgate->getPVPDataTollgateNum() <= 2) doShowPlane();
}

// ---- the bosses

void DataBattlePVP::boss() {
	setOpenFire();
	_phase = _bossLived = 0;
	_clockRests = false;
	if (auto* hud = findScreen<LayerGuiFight>()) hud->setPVPLastTime(100, true);
}

void DataBattlePVP::bossCame(DataEnemy& boss) {
	_bossAwaited = true;
	for (const int skill : g->_mgrBattlePVP->getFightingBoss().skills) boss.addDataSkillTirgger(skill);
	for (const SkillConditionsType start : {SkillConditionFightStart, SkillConditionFightStart2})
		boss.triggers.doTrigger(start, 1);
}

void DataBattlePVP::bossBeaten() {
	_bossAwaited = false;
	g->_mgrBattlePVP->sendReqSyncPVPBattle(g->_mgrBattlePVP->getFightingBoss().id, RaidBossBeaten,
	                                       static_cast<int>(_bossLived), 0);
	DataTollgate* stage = g->_mgrTollgate->getCurTollgateData();
	constexpr int enemy = 300;  // those who would still have come to help him
	while (stage && !stage->tollgateData.empty() && stage->tollgateData.front().who == enemy)
		stage->tollgateData.pop_front();
}

void DataBattlePVP::nextTollgate() {
	if (g->_mgrTollgate->setPVPToNextTollgate())
		++_bossIndex;
	else
		doState(BattleClosingStory);
}

// ---- each frame

void DataBattlePVP::eachFrame(float dt) {
	if (getState() < BattleWaitPlane) return;  // it has just ended
	auto* hud = findScreen<LayerGuiFight>();
	if (hud && !std::exchange(_maskShown, true)) hud->showMask(PvpTime);
	if (!g->_mgrEnemy->isBossEmpty()) _bossLived += dt;
	if (_bossAwaited) _clockRests = !bossFights();
	// Who has no plane can't have won: the next one tells it, if there is any.
	if (_bossAwaited && g->_mgrEnemy->isBossEmpty() && plane() && !plane()->isPvpDead()) bossBeaten();
	runOut(dt);
}

void DataBattlePVP::runOut(float dt) {
	const auto limit = static_cast<float>(g->_mgrBattlePVP->getLastTime());
	const bool counts = getState() == BattleFighting || getState() == BattleBoss;
	if (!counts || _clockRests) return;
	_phase += dt;
	if (limit < 1) return;
	if (auto* hud = findScreen<LayerGuiFight>())
		hud->setPVPLastTime(static_cast<int>(std::max(limit - _phase, 0.0f) / limit * 100), false);
	if (_phase < limit || g->_mgrEnemy->isAllEnemyDead()) return;
	if (!plane()->isPvpDead()) {  // nothing protects it now
		plane()->hp = 0;
		plane()->die();
	}
	g->_mgrBattlePVP->noPlaneLeft = true;
}

// ---- shot down

void DataBattlePVP::waitForRevival(float dt) {
	const bool over = g->_mgrBattlePVP->noPlaneLeft;
	if (!over && (getState() != BattlePlaneDown || plane()->getIsInSkillRelive())) {
		_downFor = 0;
		return;
	}
	g->_mgrBullet->clearAllBulletHostile();
	_downFor += dt;
	if (over && _downFor >= secondsBeforeEnd) {
		doState(BattleQuit);
	} else if (!over && _downFor >= secondsBeforeNextPlane) {
		_downFor = 0;
		planeLost();
	}
}

void DataBattlePVP::planeLost() {
	if (auto* hud = findScreen<LayerGuiFight>()) hud->setshowPVPFightPlane(false);
	g->_mgrBattlePVP->sendReqSyncPVPBattle(0, RaidGroupLost, 0, g->_mgrPlane->group);
	g->_mgrEnemy->clearAllEnemy(true, EnemyBoss);
	g->_mgrPlane->setPlaneDeadBySuiteId(g->_mgrPlane->group);
	if (g->_mgrPlane->isPlaneAllDead())
		g->_mgrBattlePVP->noPlaneLeft = true;
	else
		doState(BattleChangePlane);
}

void DataBattlePVP::changePlane() {
	g->_mgrPlane->changeNextPlaneBySuiteId(g->_mgrPlane->findLivingGroup());    // back to the fight
	if (getState() == BattleChangePlane) g->_mgrBattlePVP->noPlaneLeft = true;  // it can't come
}

// ---- the end

void DataBattlePVP::settle() {
	if (auto* hud = findScreen<LayerGuiFight>()) hud->blancePlaneBlood();
	g->_mgrBattlePVP->sendRequestQuitPVP();
	g->_mgrBattlePVP->noPlaneLeft = false;
	g->_mgrBattlePVP->clearDataBattleBossInfo();
	g->_mgrPVPBoss->resetOtherPlayerBossCache();
	_bossIndex = 0;
	clear();  // the hub has nothing to settle
}
