#include "hub/endless/MgrUnlimit.h"

#include <algorithm>

#include "app/BuildSettings.h"
#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "events/shop/MgrShop.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerFightResLoader.h"
#include "hub/endless/LayerUnlimit.h"
#include "hub/endless/LayerUnlimitResult.h"
#include "hub/endless/LayerUnlimitWeekRank.h"
#include "hub/guide/NewGuideManager.h"
#include "hub/stages/MgrTollgate.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "net/NetMsg.h"
#include "net/messages/FightPurchases.h"
#include "player/DataPlayer.h"
#include "social/LayerRank.h"

namespace {

constexpr std::uint32_t backpackFull = 3007;

template <class Row, std::size_t most>
std::vector<Row> rowsOf(const MsgHead& answer, const Row (&rows)[most], long long count) {
	const auto there = arrived(answer, rows, count);
	return {there.begin(), there.end()};
}

template <std::size_t most>
std::vector<int> idsOf(const MsgHead& answer, const Packed<std::uint32_t> (&ids)[most], long long count) {
	std::vector<int> all;
	for (const std::uint32_t id : arrived(answer, ids, count)) all.push_back(static_cast<int>(id));
	return all;
}

void refuse(std::uint32_t result) {
	if (result == backpackFull) return LayerTip::OpenConfirmExtendPack();
	log("error code:%d", result);
	LayerTip::OpenDialog(static_cast<int>(result));
}

void weekRewardCame(const MSG_RESP_WEEKRANK_REWARD&) {
	g->_mgrUnlimit->postRank(0);
	if (auto* ranking = findScreen<LayerUnlimitWeekRank>()) ranking->closeNextTime();
}

void chestCame(const MSG_RESP_UNLIMIT_OPENBOX& answer) {
	auto* chests = findScreen<LayerUnlimitResult>();
	if (answer.result != 0) LayerTip::OpenDialog(static_cast<int>(answer.result));
	if (!chests) return;
	if (answer.result != 0) return chests->takeBack();
	chests->payBox(answer.paidChests, static_cast<int>(answer.itemId));
}

}  // namespace

bool MgrUnlimit::init() {
	MgrMsgProcess& server = *g->_mgrMsgProcess;
	server.handle<MSG_RESP_UNLIMIT_RANK>([](const auto& answer) { g->_mgrUnlimit->rankCame(answer); });
	server.handle<MSG_RESP_UNLIMIT_HELPER>([](const auto& answer) { g->_mgrUnlimit->helpersCame(answer); });
	server.handle<MSG_RESP_WEEKRANK_INFO>([](const auto& answer) { g->_mgrUnlimit->weekRankCame(answer); });
	server.handle<MSG_RESP_JOIN_UNLIMIT>([](const auto& answer) { g->_mgrUnlimit->joined(answer); });
	server.handle<MSG_RESP_QUIT_UNLIMIT>([](const auto& answer) { g->_mgrUnlimit->resultCame(answer); });
	server.handle<MSG_RESP_UNLIMIT_PROPS>([](const auto& answer) { g->_mgrUnlimit->goodsCame(answer); });
	server.handle(weekRewardCame);
	server.handle(chestCame);
	return true;
}

// ---- the rankings

void MgrUnlimit::postWeekRank() {
	_asked.here();
	g->_mgrNetMsg->ask(10576);
}
void MgrUnlimit::postWeekRankReward() { g->_mgrNetMsg->sendMsg(MSG_REQ_WEEKRANK_REWARD()); }
void MgrUnlimit::postRank(int page) { g->_mgrNetMsg->sendAlways(MSG_REQ_UNLIMIT_RANK(page)); }

void MgrUnlimit::rankCame(const MSG_RESP_UNLIMIT_RANK& answer) {
	_ranks = rowsOf(answer, answer.ranks, answer.count);
	_page = answer.page + 1;
	_pages = answer.pages;
	if (auto* ranking = findScreen<LayerRank>()) ranking->showPage(answer);
}

void MgrUnlimit::weekRankCame(const MSG_RESP_WEEKRANK_INFO& answer) {
	if (_asked.isLeft()) return;
	if (answer.place == MSG_RESP_WEEKRANK_INFO::unranked) return postUnlimitFirstStep();
	if (NewGuideManager::getNewGuideState() == GuideShowing) return;
	_weekRanks = rowsOf(answer, answer.ranks, answer.count);
	_weekReward = answer.reward;
	_weekPlace = answer.place;
	if (auto* ranking = openScreen<LayerUnlimitWeekRank>()) ranking->initRank();
}

// ---- before a run

void MgrUnlimit::postUnlimitFirstStep() { postHelper(0); }

void MgrUnlimit::postHelper(int page) {
	_asked.here();
	g->_mgrNetMsg->sendAlways(MSG_REQ_UNLIMIT_HELPER(page));
}

void MgrUnlimit::postUnlimitShop() {
	_asked.here();
	g->_mgrMsgProcess->askOnce(MsgHead{sizeof(MsgHead), MSG_REQ_UNLIMIT_PROPS}, MSG_RESP_UNLIMIT_PROPS::ID);
}

bool MgrUnlimit::postBuyUnlimitProps(int goods) {
	return LayerBusy::ask(MSG_REQ_BUY_UNLIMIT_PROPS(goods), MSG_RESP_BUY_UNLIMIT_PROPS::ID);
}

bool MgrUnlimit::postJoinUnlimitBattle() {
	return LayerBusy::ask(MSG_REQ_JOIN_UNLIMIT(_helper), MSG_RESP_JOIN_UNLIMIT::ID);
}

void MgrUnlimit::bought(const Props& prop) {
	constexpr std::uint32_t surprise = 120012;
	g->_mgrShop->addUnLimitProp(prop);
	auto* screen = findScreen<LayerUnlimit>();
	if (!screen) return;
	screen->updateUIShop();
	if (prop.typeId == surprise) screen->updateRandomDis();
}

void MgrUnlimit::helpersCame(const MSG_RESP_UNLIMIT_HELPER& answer) {
	auto* screen = findScreen<LayerUnlimit>();
	if (screen ? !screen->awaitsPage(answer.page) : _asked.isLeft()) return;  // the player has turned on since, or left
	_helpers = rowsOf(answer, answer.helpers, answer.count);
	_page = answer.page + 1;
	_pages = boundedPages(answer.pages);
	if (!screen) screen = openScreen<LayerUnlimit>();
	if (screen) screen->initFriend();
}

void MgrUnlimit::goodsCame(const MSG_RESP_UNLIMIT_PROPS& answer) {
	g->_mgrShop->clearUnlimitProps();
	for (const Props& prop : arrived(answer, answer.props, answer.count)) g->_mgrShop->addUnLimitProp(prop);
	auto* screen = findScreen<LayerUnlimit>();
	if (screen ? !screen->awaitsGoods() : _asked.isLeft()) return;
	if (!screen) screen = openScreen<LayerUnlimit>();
	if (screen) screen->initShop();
}

// ---- a run

void MgrUnlimit::joined(const MSG_RESP_JOIN_UNLIMIT& answer) {
	if (answer.result != 0) return refuse(answer.result);

	MgrTollgate& campaign = *g->_mgrTollgate;
	campaign.resetEndlessTollgateData();
	g->_mgrBattle->room = {};  // what came late from the last one
	_stages.clear();
	for (std::size_t i = 0; i < std::size(answer.sections); ++i) {
		DataTollgate* stage = campaign.FindTollgateBySid(static_cast<int>(answer.sections[i].number));
		if (!stage) continue;
		stage->setDropBox(answer.dropBoxes[i] > 0);
		_stages.push_back(stage);
	}
	if (_stages.empty()) return;

	_battle = answer.battleId;
	_helper = answer.helperId;
	_helperHead = answer.helperHead;
	g->_dataPlayer->stageJoined = 0;
	g->_dataPlayer->fightForce = answer.fightForce;

	campaign.resetAssistantData();
	MgrPlane& planes = *g->_mgrPlane;
	planes.destoryEquItem();
	for (const Props& part : arrived(answer, answer.equipment, answer.equipmentCount)) planes.setFriendEquData(part);
	planes.getFriendGodInfo() = {};
	if (answer.godCount >= 1) planes.getFriendGodInfo().id = answer.godId;

	MgrBattle& battle = *g->_mgrBattle;
	battle.setTypeBattle(TollgateEndless);
	battle.setBattleAdd(answer.attributeBonus, answer.otherBonus, answer.scoreBonus);
	battle.setBattleBossForce(answer.bossForce);
	battle.forgetUsedItems();
	for (const std::uint32_t type : answer.usedItems)
		if (type) battle.setBattleUseItem(static_cast<int>(type));
	if (auto* loader = openScreen<LayerFightResLoader>()) loader->doLoad(_stages, TollgateEndless);
}

void MgrUnlimit::doFight() {
	g->doFight(_stages);
	_stages.clear();
}

// ---- its end

namespace {

template <class Report>
void send(std::uint32_t battle, int seconds, int waves, int boxes, int bombs, const std::vector<int>& scores) {
	wirlon::TNetMsg<Report> message;
	Report& report = message.record();
	report.battleId = battle;
	report.seconds = static_cast<std::uint16_t>(seconds);
	report.waves = static_cast<std::int8_t>(waves + 1);
	report.dropBoxes = static_cast<std::int8_t>(boxes);
	report.bombs = bombs;
	const std::size_t count = std::min<std::size_t>(scores.size(), Report::MOST);
	report.scoreCount = static_cast<std::int8_t>(count);

	std::string text;
	for (const int field : {+report.seconds, +report.waves, +report.bombs, +report.dropBoxes, +report.scoreCount})
		text += std::to_string(field);
	text += g->_mgrLogin->getAuthToken();
	for (std::size_t i = 0; i < count; ++i) {
		report.scores[i].number = scores[i];
		text += std::to_string(scores[i]);
	}
	fillText(report.signature, g->_mgrLogin->generateMD5(text, RESULT_SALT));
	endAfter(report, report.scores, std::max<std::size_t>(count, 1));
	g->_mgrNetMsg->sendMsg(message);
}

}  // namespace

void MgrUnlimit::postUnlimitRoomRank(int seconds, int waves, int boxes, int bombs, const std::vector<int>& scores) {
	send<MSG_REQ_Room_Rank>(_battle, seconds, waves, boxes, bombs, scores);
}

void MgrUnlimit::postQuitUnlimitBattle(int seconds, int waves, int boxes, int bombs, const std::vector<int>& scores) {
	send<MSG_REQ_QUIT_UNLIMIT>(_battle, seconds, waves, boxes, bombs, scores);
	result.arrived = false;
}

void MgrUnlimit::resultCame(const MSG_RESP_QUIT_UNLIMIT& answer) {
	if (result.arrived && result.success) return;  // after a lost line the server may hear of the run twice
	result = {};
	result.success = answer.result == 0;
	result.scoreMultiplier = answer.scoreMultiplier;
	result.totalScore = static_cast<int>(answer.totalScore);
	result.highestScore = static_cast<int>(answer.highestScore);
	result.baseGold = answer.baseGold;
	result.friendBonusGold = answer.friendBonusGold;
	result.totalGold = answer.baseGold + answer.friendBonusGold;
	result.assistPlayerId = answer.helperId;
	result.assistForce = answer.helperForce;
	result.assistHeadId = answer.helperHead;
	result.assistName = fieldText(answer.helperName);
	result.rewardItemIds = idsOf(answer, answer.rewards, answer.rewardCount);
	result.displayItemTypes = idsOf(answer, answer.display, answer.displayCount);
	result.paidChests = answer.paidChests;
	result.rankUp = answer.rankUp == 1;
	result.newRank = answer.newRank;
	result.oldRank = answer.oldRank;
	result.arrived = true;
}

bool MgrUnlimit::postUnlimitOpenBox() {
	return g->_mgrMsgProcess->askOnce(MSG_REQ_UNLIMIT_OPENBOX(_battle), MSG_RESP_UNLIMIT_OPENBOX::ID);
}
