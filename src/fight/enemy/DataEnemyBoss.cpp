#include "fight/enemy/DataEnemyBoss.h"

#include <algorithm>

#include "app/Global.h"
#include "content/MgrString.h"
#include "fight/MgrBonus.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fightui/LayerGuiFight.h"
#include "hub/city/MgrBuilds.h"
#include "hub/stages/MgrTollgate.h"
#include "net/MgrNetMsg.h"
#include "pvp/MgrBattlePVP.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

constexpr int ENDLESS_BOSS_DROPBOXID = 801;

bool inRaid() { return g->_mgrBattle->getTypeBattle() == TollgatePVP; }

}  // namespace

bool DataEnemyBoss::init() {
	DataEnemyWalker::init();
	if (!inRaid()) return true;
	const MgrBattlePVP& raid = *g->_mgrBattlePVP;
	if (raid.getFightingBoss().id && raid.joinKind == RaidPirates) {
		hp = g->_mgrBuilds->pirates.hp;
		maxHp = g->_mgrBuilds->pirates.maxHp;
	}
	g->_mgrEnemy->raidBosses.InitEnemyBlood(maxHp, hp);
	return true;
}

void DataEnemyBoss::dress() {
	auto* display = findScreen<LayerGuiFight>();
	if (!display) return;
	display->hideBossDropBox();
	display->setShowBarBoss(true);
	const DataTollgate* stage = g->_mgrTollgate->getCurTollgateData();
	if (stage && stage->dropBox) {
		display->showBossDropBox();
		if (!nextForm) display->onShowChestS();
	}
	display->setBossName(text(row.name));
	display->setBossLv(strength());
	setBloodPercent();
}

int DataEnemyBoss::strength() {
	const MgrBattle& battle = *g->_mgrBattle;
	const DataTollgate* stage = g->_mgrTollgate->getCurTollgateData();
	if (inRaid()) return g->_mgrBattlePVP->getFightingBoss().fullMight;
	if (battle.getTypeBattle() == TollgateEndless && stage) return static_cast<int>(stage->getPower());
	return battle.getBattleBossForce();
}

void DataEnemyBoss::doAction() {
	DataEnemyWalker::doAction();
	if (_chain.empty()) g->_mgrBattle->setOpenFire();  // no entry whose end could do it
}

void DataEnemyBoss::onAnimationEvent(int kind, const std::string& movement) {
	if (kind == Skeleton::complete && (movement == "Begin" || movement == "Super")) g->_mgrBattle->setOpenFire();
	DataEnemyWalker::onAnimationEvent(kind, movement);
}

// ---- hits

// The first bar is that of a form that another one follows, the second bar that of the last one.
void DataEnemyBoss::setBloodPercent() {
	auto* display = findScreen<LayerGuiFight>();
	if (!display) return;
	const bool first = !nextForm && std::ranges::any_of(_chain, [](const auto* step) { return step->id_boss != 0; });
	display->setBoss1Hp(first ? hpPercent() : 0);
	display->setBoss2Hp(first ? 100 : hpPercent());
}

void DataEnemyBoss::onHurt(int damage) {
	DataEnemyWalker::onHurt(damage);
	if (inRaid()) g->_mgrEnemy->raidBosses.SetBossHurt(damage);
	if (hpPercent() <= 50) tellRaid();
}

// The other player's server must know of a boss that is half beaten, even when the raid breaks off.
void DataEnemyBoss::tellRaid() {
	const int raided = g->_mgrBattlePVP->getFightingBoss().id;
	if (!raided || _halfTold) return;
	_halfTold = true;
	g->_mgrBattlePVP->sendReqSyncPVPBattle(raided, RaidBossHalfBeaten, 0, 0);
	g->_mgrNetMsg->ask(9999);
}

// ---- its end

void DataEnemyBoss::onDead() {
	if (released) return;
	clearBullet();
	g->_mgrBullet->clearAllBulletHostile();
	g->_mgrBattle->setHoldFire();
	_node->pause();
	figure()->pausePlay();

	auto* display = findScreen<LayerGuiFight>();
	const int next = nextForm || _chain.empty() ? 0 : current().id_boss;
	if (next) {
		g->_mgrEnemy->setNextBossInfo(next, dropsBox, getActionBonePos());
	} else if (dropsBox) {
		g->_mgrBonus->createBonuss(ENDLESS_BOSS_DROPBOXID, getActionBonePos());
	}
	DataEnemyWalker::onDead();
	if (display && !next) display->setShowBarBoss(false);
	if (g->_mgrBattle->getState() == BattleBoss) g->_mgrBattle->doState(BattleFighting);
}

void DataEnemyBoss::explode(Vec2 centre) { g->_mgrEnemy->explodeBoss(*this, centre); }
