// What the server says about the boss fleet. The managers hear it first, then the screens.
#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/frame/LayerBase.h"
#include "app/utils/WaitingTodoObj.h"
#include "content/MgrString.h"
#include "events/auction/LayerAuction.h"
#include "hub/stages/MgrTollgate.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "net/messages/CardRecords.h"
#include "pvp/MgrBossBuild.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/fleetNews.h"

namespace {

void bossesCame(const MSG_RESP_BOSS_LIST& answer) {
	for (const Boss& boss : arrived(answer, answer.bosses, answer.count)) g->_mgrPVPBoss->addBossData(boss);
	tellFleet(answer);
	if (!findScreen(TypeLayerPVPPlanetBase)) notice::post("NotificationPVPBossRespInfo");
}

// One that a fight has brought is greeted with its settlement.
void greet(const Boss& boss) {
	constexpr int joined = 27078;
	const InfoPVPBoss* info = g->_mgrPVPBoss->getPVPBossInfoById(boss.id);
	if (!info || WaitingTodoObj::isWaiting(WAIT_SETTLEMENT)) return;
	LayerTip::OpenDialog(format(text(joined), {text(info->name)}));
}

void bossesChanged(const MSG_RESP_REFRESHBOSSS& answer) {
	for (const BossChange& change : arrived(answer, answer.changes, answer.count)) {
		if (change.operation != BossChange::add && change.operation != BossChange::modify) continue;
		const bool isNew = change.operation == BossChange::add && !g->_mgrPVPBoss->isContain(change.boss.id);
		g->_mgrPVPBoss->addBossData(change.boss);
		if (isNew) greet(change.boss);
	}
	tellFleet(answer);
}

void chipsCame(const MSG_RESP_BOSSCHIPLIST& answer) {
	g->_mgrPVPBoss->clearBossChipList();
	for (const ChipInfo& chip : arrived(answer, answer.chips, answer.count)) g->_mgrPVPBoss->addBossChip(chip);
	tellFleet(answer);
	if (auto* auction = findScreen<LayerAuction>()) auction->refreshBossChips();
}

void chipsCollected(const MSG_RESP_BOSSCHIP& answer) {
	if (answer.result != 0) return LayerTip::OpenDialog(static_cast<int>(answer.result));
	for (const int chip : arrived(answer, answer.chips, answer.count)) g->_mgrPVPBoss->addBossChip({chip, 1});
	tellFleet(answer);
}

void levelRaised(const MSG_RESP_BOSSUPLV& answer) {
	constexpr int highestLevel = 27020, refused = 27021, tooLittle = 27022, queueDone = 27057, askToFinish = 27075;
	constexpr int failed = 1001, energyName = 2022;
	switch (answer.result) {
		case 0: tellFleet(answer); return g->_mgrBossBuild->sendRequestBossBuild();
		case askToFinish: return LayerTip::OpenDialog(queueDone);
		case highestLevel:
		case refused: return LayerTip::OpenDialog(static_cast<int>(answer.result));
		case tooLittle: {
			const DataPVPBoss* boss = g->_mgrPVPBoss->isContain(g->_mgrPVPBoss->raising);
			const InfoPVPBossUpgrade* upgrade = boss ? g->_mgrPVPBoss->getBossUpgrade(boss->boss.level) : nullptr;
			const int cost = upgrade ? g->_mgrPVPBoss->getCostEnergy(upgrade->energy) : 0;
			return LayerTip::OpenDialog(format(text(tooLittle), {text(energyName), cost}));
		}
		default: LayerTip::OpenDialog(failed);
	}
}

void gradeRaised(const MSG_RESP_BOSSADVANCED& answer) {
	if (answer.result != 0) return LayerTip::OpenDialog(static_cast<int>(answer.result));
	tellFleet(answer);
	g->_mgrBossBuild->sendRequestBossBuild();
}

}  // namespace

bool MgrPVPBoss::init() {
	g->_mgrMsgProcess->handle(bossesCame);
	g->_mgrMsgProcess->handle(bossesChanged);
	g->_mgrMsgProcess->handle(chipsCame);
	g->_mgrMsgProcess->handle(chipsCollected);
	g->_mgrMsgProcess->handle(levelRaised);
	g->_mgrMsgProcess->handle(gradeRaised);
	g->_mgrMsgProcess->handle<MSG_RESP_AWAKEBOSSSKILL>([](const auto& answer) { tellFleet(answer); });
	g->_mgrMsgProcess->handle<MSG_RESP_QUERY_GODBOSS>(
	    [](const auto& answer) { g->_mgrPVPBoss->initGodBossData(answer); });
	readContent();
	return true;
}
