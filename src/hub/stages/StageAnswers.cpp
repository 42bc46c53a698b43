// The part of MgrTollgate that goes through a stage with the server:
//
//   sendRequestStage > 10203 in pages: the stages that are open or passed
//   reqJoinStage > 10205: the loading screen loads the stage, and calls doFight() > the fight's scene
//   the battle ends: sendNetMsgQuitStage > 10210: what it was worth, and then the records anew
//   both have come, and the hub stands again: WAIT_SETTLEMENT is fulfilled > LayerGuiMain::doRecvMsgRespStage opens the
//   stage map, which shows the result
//
// Whoever waits for the records or the settlement does so under the keys of MgrTollgate.h.
#include <cstdlib>

#include "app/BuildSettings.h"
#include "app/Global.h"
#include "app/dialogs/LayerMessageBoxSingle.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "app/utils/WaitingTodoObj.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "events/shop/MgrShop.h"
#include "events/shop/MgrVip.h"
#include "events/shop/offerShop.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerFightResLoader.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/LayerGuiMainNew.h"
#include "hub/stages/LayerTollgate.h"
#include "hub/stages/MgrTollgate.h"
#include "login/MgrLogin.h"
#include "net/MessageNotice.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/PaidAction.h"
#include "net/messages/StageRecords.h"
#include "player/DataPlayer.h"
#include "pvp/MgrPVPBoss.h"

namespace {

constexpr std::uint16_t friendsStages = 10360;  // how far friends have come, which the map shows

void recordsCame(const MSG_RESP_STAGE& page) {
	g->_mgrLogin->removeNetErrorUI();
	MgrTollgate& stages = *g->_mgrTollgate;
	stages.initTollgateData(page);
	if (!page.last) return;
	if (auto* city = findScreen<LayerGuiMainNew>()) city->doRefurbishCity();  // the planets may open now
	WaitingTodoObj::DoSomething(WAIT_STAGES, WaitingTodoFirst);
	if (auto* map = findScreen<LayerTollgate>()) map->updatePlayerForces();
	if (!stages.getWaitRespStageFlag()) return g->_mgrNetMsg->ask(friendsStages);
	LayerBusy::show(false);
	stages.setWaitRespStageFlag(false);
	stages.setRecvCombatSettleFlag(true);
	WaitingTodoObj::DoSomething(WAIT_SETTLEMENT, WaitingTodoFirst);
	MgrMsgProcess::tellGuide(page);
}

void joined(const MSG_RESP_JOIN_STAGE& answer) {
	g->_mgrTollgate->processRespJoinStage(answer);
	NOTIFICATION_COMMON_STRUCT payload("N_RespJoinStage", answer);
	notice::post(payload.name, &payload);
	MgrMsgProcess::tellGuide(answer);
}

void settled(const MSG_RESP_QUIT_STAGE& answer) {
	g->_mgrNetMsg->ask(friendsStages);
	g->_mgrTollgate->setQuitStageData(answer);
	g->_mgrTollgate->setWaitRespStageFlag(true);
	g->_mgrTollgate->sendRequestStage();
}

constexpr int somethingWrong = 1001, noAttempts = 1039;

}  // namespace

void MgrTollgate::hearServer() {
	g->_mgrMsgProcess->handle(recordsCame);
	g->_mgrMsgProcess->handle(joined);
	g->_mgrMsgProcess->handle(settled);
	g->_mgrMsgProcess->onReturn([] {
		MgrTollgate& stages = *g->_mgrTollgate;
		if (stages.getWaitRespStageFlag() || !stages.hasRecords()) stages.sendRequestStage();
	});
}

// ---- how far the player has come

void MgrTollgate::sendRequestStage() { g->_mgrNetMsg->sendMsg(MSG_REQ_STAGE(_mode)); }

void MgrTollgate::initTollgateData(const MSG_RESP_STAGE& page) {
	for (const StageRecord& stage : arrived(page, page.stages, page.count)) {
		log("======================== tollgate id : %d", stage.sectionId);
		_records.push_back(stage);
	}
	if (page.last) processTmpSaveTollgate();
}

// ---- joining

void MgrTollgate::reqJoinStage(int sectionId, bool sweep) {
	if (LayerBusy::ask(MSG_REQ_JOIN_STAGE(sectionId, sweep), MSG_RESP_JOIN_STAGE::ID)) _askedSection = sectionId;
}

namespace {

// At once. The map shows what it has brought.
void endSweep(std::uint32_t battleId) {
	WaitingTodoObj::Init(
	    WAIT_SETTLEMENT,
	    [] {
		    if (auto* hub = findScreen<LayerGuiMain>()) hub->doRecvMsgRespStage();
	    },
	    WaitingTodoFirst);
	g->_mgrNetMsg->sendMsg(MSG_REQ_QUIT_STAGE(battleId));
	LayerBusy::show(true);
}

}  // namespace

void MgrTollgate::processRespJoinStage(const MSG_RESP_JOIN_STAGE& answer) {
	// Who has waited in vain may have asked for another stage since. The server settles the last one only.
	const int section = static_cast<int>(answer.sectionId);
	if (answer.result == 0 && _askedSection && section != _askedSection) return;
	_askedSection = 0;
	if (answer.result != 0) return refuseJoin(answer);
	_battleId = answer.battleId;
	if (g->_dataPlayer->getSceneKind() == InFight) return;  // he flies it already
	DataTollgate* stage = FindTollgateBySid(section);
	if (stage) {
		_joinedSection = stage->section.id;
		_joinedStage = stage->section.id_tollgate;
		_joinedPassState = stage->passState;
	}
	_lost = false;
	if (answer.sweep) return endSweep(_battleId);
	if (!stage) return LayerTip::OpenDialog(somethingWrong);

	g->_dataPlayer->stageJoined = 1;
	g->_dataPlayer->fightForce = answer.fightForce;
	g->_mgrBattle->setTypeBattle(stage->section.type);  // whose bonuses they are
	g->_mgrBattle->setBattleAdd(answer.attributeBonus, answer.otherBonus, answer.scoreBonus);
	if (auto* loader = openScreen<LayerFightResLoader>()) loader->doLoad(stage);
}

namespace {

// Another attempt costs more each time. The constant tells that, and how many there are a day.
void offerReset(int bought, std::uint32_t sectionId) {
	constexpr int resets = 1366;
	const int price = g->_mgrConst->priceOfNext(resets, bought);
	if (price < 0) return;
	const int left = g->_mgrConst->integer(resets, 0) - bought;
	if (left < 1) return LayerTip::OpenDialog(noAttempts);
	LayerTip::OpenConfirmConsumeDialog(price, format(text(28274), {left}), [price, sectionId] {
		if (g->_dataPlayer->getDiamondData() < price) return offerShop(text(3015), ShopDiamonds);
		g->_mgrShop->buy(PaidAction::stageAttempts, sectionId);
	});
}

void offerActionPoints() {
	const DataPlayer& player = *g->_dataPlayer;
	const int most = g->_mgrVip->CalcEffect(g->_mgrConst->integer(1182, 100), EffectMaxAction);
	if (most <= player.getAction() || player.getBuyActionNum() > 0) return LayerTip::OpenConfirmBuyActionDialog();
	LayerTip::OpenDialog(3024);
}

void sayNotOpen() {
	if (auto* box = openScreen<LayerMessageBoxSingle>()) box->setContent(text(7018));
}

void offerSweepCards() {
	if (auto* map = findScreen<LayerTollgate>()) map->showBuySweepCard(true);
}

}  // namespace

void MgrTollgate::refuseJoin(const MSG_RESP_JOIN_STAGE& answer) {
	switch (answer.result) {
		case 1039: return offerReset(answer.resetsBought, answer.sectionId);
		case 1040: return LayerTip::OpenDialog(29103);
		case 1041: return offerSweepCards();
		case 1054: return LayerTip::OpenDialog(noAttempts);
		case 3006: return offerActionPoints();
		case 3007: return LayerTip::OpenConfirmExtendPack();
		case 7023: return sayNotOpen();
		case 8009: return;
		default: return LayerTip::OpenDialog(static_cast<int>(answer.result));
	}
}

// ---- the fight

void MgrTollgate::doFight() {
	_settled = false;
	DataTollgate* stage = FindTollgateBySid(_joinedSection);
	if (stage && g->doFight(stage, static_cast<TypeTollgate>(stage->section.type)) == 1) return;
	closeScreen(TypeLayerFightResLoader);
	LayerTip::OpenDialog(somethingWrong);
}

void MgrTollgate::sendNetMsgQuitStage() {
	LayerBusy::show(true);
	_settled = false;
	_lost = !g->_mgrBattle->isWon();

	MSG_REQ_QUIT_STAGE end(_battleId);
	end.seconds = static_cast<std::int32_t>(g->_mgrBattle->getDeltaTotalTime());
	end.score = g->_dataPlayer->score;
	if (const DataPlane* plane = g->_mgrPlane->getDataPlane()) end.bombs = plane->record.bombs;
	end.outcome = _lost ? MSG_REQ_QUIT_STAGE::lost : MSG_REQ_QUIT_STAGE::won;
	std::string fields;
	for (const int field : {end.seconds, end.bombs, end.score, static_cast<std::int32_t>(end.outcome)})
		fields += std::to_string(field);
	fillText(end.signature, g->_mgrLogin->generateMD5(fields + g->_mgrLogin->getAuthToken(), RESULT_SALT));
	g->_mgrNetMsg->sendMsg(end);
}

namespace {

DataCombatSettle::Drops dropsOf(std::span<const StageDrop> rows) {
	DataCombatSettle::Drops drops;
	for (const StageDrop& row : rows) drops.emplace_back(row.kind, row.id);
	return drops;
}

}  // namespace

void MgrTollgate::setQuitStageData(const MSG_RESP_QUIT_STAGE& answer) {
	_settlement = {.result = static_cast<int>(answer.result),
	               .stars = std::clamp<int>(answer.stars, 0, 3),
	               .scoreBonus = answer.scoreBonus,
	               .score = answer.score,
	               .gold = answer.gold,
	               .bossId = static_cast<int>(answer.bossId),
	               .isSweep = answer.sweep >= 1,
	               .drops = dropsOf(arrived(answer, answer.drops, answer.dropCount)),
	               .extraDrops = dropsOf(arrived(answer, answer.extraDrops, answer.extraCount))};
	const bool unpaid = !_lost && _settlement.stars == 0;  // a victory has one star at least
	if (_settlement.result == 0 && unpaid) _settlement.result = somethingWrong;
	if (_settlement.result != 0) LayerTip::OpenDialog(_settlement.result);
	const InfoPVPBoss* boss = g->_mgrPVPBoss->getPVPBossInfoById(_settlement.bossId);
	if (boss) LayerTip::OpenDialog(format(text(27078), {text(boss->name)}));
}
