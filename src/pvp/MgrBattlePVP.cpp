#include "pvp/MgrBattlePVP.h"

#include <algorithm>
#include <cstdlib>

#include "app/BuildSettings.h"
#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "content/MgrString.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerFightResLoader.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/MgrBuilds.h"
#include "hub/stages/MgrTollgate.h"
#include "login/MgrLogin.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "pvp/LayerPVPResult.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/MgrPVPBossView.h"
#include "social/LayerRank.h"
#include "social/union/LayerUnionMain.h"

void MgrBattlePVP::forget() { *this = {}; }

// ---- joining

bool MgrBattlePVP::mayRaid() const {
	constexpr int leastPercent = 60, tooDamaged = 28165;
	const MSG_RESP_CITYINFO& city = g->_mgrBuilds->getbuildMsgInfo();
	const int percent = city.armoryNow * 100 / std::max<int>(city.armory, 1);
	if (percent >= leastPercent) return true;
	LayerTip::OpenDialog(format(text(tooDamaged), {percent}));
	return false;
}

bool MgrBattlePVP::sendRequestJoinPVP(int kind, int target, bool quiet) {
	_quiet = quiet;
	if (!mayRaid()) return false;
	joinKind = kind;
	return LayerBusy::ask(MSG_REQ_JOIN_PVP(kind, target), MSG_RESP_JOIN_PVP::ID);
}

void MgrBattlePVP::joined(const MSG_RESP_JOIN_PVP& answer) {
	constexpr std::uint32_t guideOpponent = 1052;
	clearDataBattleBossInfo();
	noPlaneLeft = false;
	_enemyName = fieldText(answer.name);
	if (answer.result == guideOpponent) _enemyName = text(std::atoi(_enemyName.c_str()));
	DataPlayer& player = *g->_dataPlayer;
	player.fightForce = static_cast<int>(static_cast<float>(player.forces) / 1000 * player.getpvpHealth());
	for (const BattleFieldBossInfo& boss : arrived(answer, answer.bosses, answer.bossCount))
		addDataBattleBossInfo(boss);
	_groups.clear();
	for (const auto& group : arrived(answer, answer.groups, answer.groupCount)) addDataPlane(group);
}

void MgrBattlePVP::clearDataBattleBossInfo() {
	_battleId = 0;
	_defenders.clear();
	_bosses.clear();
}

void MgrBattlePVP::addDataBattleBossInfo(const BattleFieldBossInfo& planet) {
	_defenders[int{planet.build}] = planet.boss;
}

void MgrBattlePVP::addDataPlane(const stMsg_Join_PVP_AttackInfo& plane) {
	const int group = plane.group;
	if (group && std::ranges::find(_groups, group) == _groups.end()) _groups.push_back(group);
}

int MgrBattlePVP::getPlaneGroup(int n) const {
	return n >= 1 && n <= static_cast<int>(_groups.size()) ? _groups[n - 1] : -1;
}

int MgrBattlePVP::getPVPBattleTimeLimitData(int kind) const {
	const auto found = _bought.find(kind);
	return found == _bought.end() ? -1 : found->second;
}

// ---- the fight

void MgrBattlePVP::processRespPVPBattle(const MSG_RESP_PVP_BATTLE& answer) {
	constexpr std::uint32_t nobodyFree = 1043;
	constexpr int anyStage = 80000;
	if (answer.result != 0) {
		const bool beganElsewhere = joinKind == RaidChallenge || joinKind == RaidUnionWar;
		if (beganElsewhere) MgrPVPBossView::getInstance()->popView(TypeLayerEnemyPlanetBase);
		if (answer.result != nobodyFree) return LayerTip::OpenDialog(static_cast<int>(answer.result));
		return LayerTip::OpenConfirmDialog(text(29109), [] { LayerTip::DoFightEndless(); }, {});
	}

	MgrTollgate& stages = *g->_mgrTollgate;
	_battleId = answer.battleId;
	stages.setTypeCurTollgate(StagesPVP);
	_stages.clear();
	_bosses.clear();
	for (const auto& [planet, boss] : _defenders) addStage(boss);
	if (_stages.empty())
		if (DataTollgate* any = stages.FindTollgateBySid(anyStage); any && stages.readScript(*any)) _stages = {any};
	if (_stages.empty()) {  // nobody could ever end such a fight
		MSG_REQ_QUIT_PVP end;
		end.battleId = _battleId;
		g->_mgrNetMsg->sendMsg(end);
		return;
	}
	if (auto* loader = openScreen<LayerFightResLoader>()) loader->doLoad(_stages, TollgatePVP);
}

void MgrBattlePVP::addStage(const Boss& defender) {
	const MgrPVPBoss& bosses = *g->_mgrPVPBoss;
	const DataPVPBoss* boss = g->_mgrPVPBoss->savePVPBossOfOtherPlayer(defender);
	DataTollgate* stage = boss ? g->_mgrTollgate->FindTollgateBySid(boss->info->section) : nullptr;
	if (!stage || !g->_mgrTollgate->readScript(*stage)) return;
	_stages.push_back(stage);
	RaidedBoss& row = _bosses.emplace_back();
	row = {
	    defender.id, boss->boss.level, bosses.getMightByDataPVPBoss(boss), bosses.getMightFullByDataPVPBoss(boss), {}};
	for (const int skill : defender.skills)
		if (skill) row.skills.push_back(skill);
}

void MgrBattlePVP::doFight() {
	g->doPVPFight(_stages);
	_stages.clear();
}

int MgrBattlePVP::getBattleBossIDByIndex(int i) const {
	return i >= 0 && i < static_cast<int>(_bosses.size()) ? _bosses[i].id : 0;
}

const RaidedBoss& MgrBattlePVP::getFightingBoss() const {
	static const RaidedBoss nobody;
	const MgrBattle& battle = *g->_mgrBattle;
	const std::size_t i = battle.getCurBossBuildBossIndex();
	return battle.getTypeBattle() == TollgatePVP && i < _bosses.size() ? _bosses[i] : nobody;
}

void MgrBattlePVP::sendReqSyncPVPBattle(int bossId, SYNCPVPBATTLEMSGTYPE event, int value, int group) {
	MSG_REQ_SYNC_PVP_BATTLE report;
	report.battleId = _battleId;
	report.bossId = bossId;
	report.value = value;
	report.event = static_cast<std::int8_t>(event);
	report.group = group;
	std::string fields;
	for (const int field : {group, static_cast<int>(event), bossId, value, _battleId}) fields += std::to_string(field);
	fillText(report.signature, g->_mgrLogin->generateMD5(fields + g->_mgrLogin->getAuthToken(), RESULT_SALT));
	g->_mgrNetMsg->sendMsg(report);
}

// ---- its end

void MgrBattlePVP::sendRequestQuitPVP() {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	const bool lost = !plane || plane->isPvpDead() || g->_mgrBattle->getGiveUp();
	MSG_REQ_QUIT_PVP end;
	end.battleId = _battleId;
	end.planes = static_cast<std::uint8_t>(g->_mgrPlane->getallPlaneBloodPrecent());
	end.outcome = lost ? MSG_REQ_QUIT_PVP::lost : MSG_REQ_QUIT_PVP::won;
	end.damage = static_cast<std::uint8_t>(g->_mgrEnemy->raidBosses.getBossBloodHurtPrecent());
	_seconds = 0;
	_bought.clear();
	g->_mgrNetMsg->sendMsg(end);
}

void MgrBattlePVP::over(const MSG_RESP_QUIT_PVP& answer) {
	_result = answer;
	showResult();
}

void MgrBattlePVP::showResult() {
	if (!_result || !findScreen<LayerGuiMain>()) return;
	const MSG_RESP_QUIT_PVP result = *_result;
	_result.reset();
	switch (joinKind) {
		case RaidChallenge:
			if (auto* ranking = openScreen<LayerRank>()) ranking->requestPage(LayerRank::ownPage);
			return;
		case RaidUnionWar:
			if (auto* unions = openScreen<LayerUnionMain>()) unions->openGlaxyList();
			return;
		case RaidPirates: return;  // the city shows what is left of them
		default:
			if (auto* screen = openScreen<LayerPVPResult>()) screen->initResult(result);
	}
}
