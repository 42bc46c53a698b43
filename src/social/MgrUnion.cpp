#include "social/MgrUnion.h"

#include <algorithm>
#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "content/readTable.h"
#include "events/shop/MgrShop.h"
#include "events/shop/offerShop.h"
#include "hub/city/MgrBuilds.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/PaidAction.h"
#include "player/DataPlayer.h"
#include "social/union/LayerUnionMain.h"
#include "social/union/UnionPages.h"

namespace {

// Shows an answer on a page of the screen, if that is open.
template <class Page, class Answer>
void show(Page UnionPages::*page, void (Page::*how)(const Answer&), const Answer& answer) {
	if (auto* screen = findScreen<LayerUnionMain>()) (screen->pages().*page.*how)(answer);
}

void turnTo(MainUnionButton page) {
	if (auto* screen = findScreen<LayerUnionMain>()) screen->GotoPage(page, false);
}

// ---- one union

void textChanged(const MSG_RESP_ALLY_CHANGENAME& answer) {
	if (answer.result != 0) return MgrUnion::popNotes(answer.result);
	show(&UnionPages::entry, &UnionTextEntry::myUnionChangeInfo, answer);
}

void settingsChanged(const MSG_RESP_ALLY_CHANGESETTING& answer) {
	if (answer.result < 0) return MgrUnion::popNotes(answer.result);
	g->_mgrUnion->ReqUnionDetailInfo(g->_dataPlayer->getunionId());
}

void listCame(const MSG_RESP_ALLYRANK& answer) {
	constexpr int notFound = 27386;
	if (answer.kind == MSG_REQ_ALLYRANK::search && answer.unions[0].unionId <= 0) return LayerTip::OpenDialog(notFound);
	show(&UnionPages::unions, &UnionPageList::showMainUnionPageView, answer);
}

void created(const MSG_RESP_ALLY_CREATE& answer) {
	constexpr int done = 27215;
	if (answer.result < 1) return MgrUnion::popNotes(answer.result);
	MgrUnion::belong(answer.result);
	turnTo(MyUnion);
	LayerTip::OpenDialog(done);
}

void dissolved(const MSG_RESP_ALLY_DEL& answer) {
	constexpr int done = 27403;
	if (answer.result != 0) return MgrUnion::popNotes(answer.result);
	LayerTip::OpenDialog(done);
	MgrUnion::leave();
	turnTo(UnionList);
}

void detailsCame(const MSG_RESP_ALLY_INFO& answer) {
	if (answer.unionId < 0) return MgrUnion::popNotes(answer.unionId);
	show(&UnionPages::unions, &UnionPageList::initUnionDetailInfo, answer);
	DataPlayer& player = *g->_dataPlayer;
	if (answer.unionId == player.getunionId()) {
		player.setunionPosition(answer.position);
		player.setunionLevel(answer.level);
		player.setunionEnergy(answer.energy);
		player.setunionKingdom(answer.galaxies);
		show(&UnionPages::mine, &UnionPageMine::showMyUnion, answer);
		if (auto* screen = findScreen<LayerUnionMain>()) screen->showMainUnion(true);
		if (answer.galaxies > 0) g->_mgrBuilds->CheckNewGuideStep(HintGalaxies);
	}
	if (answer.unionId > 0) MgrMsgProcess::tellGuide(answer);
}

// ---- members

void memberChanged(const MSG_RESP_ALLYMEMBER_OPER& answer) {
	using Request = MSG_REQ_ALLYMEMBER_OPER;
	constexpr int applied = 27224, plainMember = 3;
	DataPlayer& player = *g->_dataPlayer;
	if (answer.result != 0) {
		MgrUnion::popNotes(answer.result);
	} else if (answer.operation == Request::apply) {
		MgrUnion::belong(answer.unionId);
		if (answer.unionId < 1) LayerTip::OpenDialog(applied);
		return;
	} else if (answer.operation == Request::handOver && answer.unionId == player.getunionId()) {
		player.setunionPosition(plainMember);
	} else if (answer.operation == Request::remove && answer.unionId != player.getunionId()) {
		MgrUnion::leave();
		return turnTo(UnionList);
	}
	show(&UnionPages::members, &UnionPageMembers::RespMemberOperator, answer);
}

// ---- between unions

void unionAnswered(const MSG_RESP_ALLYUNION_OPER& answer) {
	using Request = MSG_REQ_ALLYUNION_OPER;
	constexpr int asked = 27206, declared = 27211;
	if (answer.result != 0) return MgrUnion::popNotes(answer.result);
	if (answer.operation == Request::ask) return LayerTip::OpenDialog(asked);
	if (answer.operation == Request::declareWar) LayerTip::OpenDialog(declared);
	show(&UnionPages::unions, &UnionPageList::RespUnionOperator, answer);
}

// ---- donations

// The constant tells how many more a day there are, and what each costs.
void offerDonation(int bought) {
	constexpr int prices = 1364, noneLeft = 1039, question = 28273, tooFewDiamonds = 3015;
	const InfoConst* more = g->_mgrConst->findById(prices);
	if (!more) return;
	const int left = more->v_integer - bought;
	if (left < 1) return LayerTip::OpenDialog(noneLeft);
	const int price = g->_mgrConst->priceOfNext(prices, bought);
	if (price < 0) return;
	LayerTip::OpenConfirmConsumeDialog(price, format(text(question), {left}), [price] {
		if (g->_dataPlayer->getDiamondData() < price) return offerShop(text(tooFewDiamonds), ShopDiamonds);
		g->_mgrShop->buy(PaidAction::moreDonations);
	});
}

void donated(const MSG_RESP_ALLY_DONATE& answer) {
	using Answer = MSG_RESP_ALLY_DONATE;
	constexpr int thanks = 27368, noMore = 1039;
	switch (answer.result) {
		case Answer::donated:
			LayerTip::OpenDialog(thanks);
			return show(&UnionPages::donations, &UnionDonations::DonateRespInfo, answer);
		case Answer::refused: return LayerTip::OpenDialog(noMore);
		case Answer::noneLeft: return offerDonation(answer.bought);
		default: MgrUnion::popNotes(answer.result);
	}
}

// ---- galaxies

void galaxyChanged(const MSG_RESP_KINGDOM_OPER& answer) {
	if (answer.result < 0) return MgrUnion::popNotes(answer.result);
	show(&UnionPages::galaxies, &UnionPageGalaxies::RespGLaxyOperator, answer);
}

void galaxyMarked(const MSG_RESP_ALLY_CHANGETARGET& answer) {
	if (answer.result <= 0) return MgrUnion::popNotes(answer.result);
	show(&UnionPages::galaxies, &UnionPageGalaxies::RespGlaxyChangeTaget, answer);
}

}  // namespace

bool MgrUnion::init() {
	_galaxies.clear();
	_galaxyLevels.clear();
	_levels.clear();
	readTable("SELECT `id`,`name`,`icon`,`describe`,`coordinates`,`item_type`,`production` FROM `Starfields`",
	          [this](int id, IdbEnumerator& row) {
		          GlaxyData galaxy{id};
		          readColumns(row, 1, galaxy.name, galaxy.icon, galaxy.describe, galaxy.coordinates, galaxy.item_type,
		                      galaxy.production);
		          _galaxies.emplace(id, galaxy);
	          });
	readTable("SELECT `lv`,`Cost_energy`,`bonus`,`endurance` FROM `Starfields_upgrade`",
	          [this](int lv, IdbEnumerator& row) {
		          GlaxyUpgradeData level{lv};
		          readColumns(row, 1, level.Cost_energy, level.bonus, level.endurance);
		          _galaxyLevels.emplace(lv, level);
	          });
	readTable("SELECT `lv`,`exp`,`member`,`tech`,`inactive` ,`Starfields` FROM `union`",
	          [this](int lv, IdbEnumerator& row) {
		          UnionDataInfo level;
		          level.lv = lv;
		          readColumns(row, 1, level.exp, level.member, level.tech, level.inactive, level.Starfields);
		          _levels.emplace(lv, level);
	          });

	MgrMsgProcess& messages = *g->_mgrMsgProcess;
	messages.handle(textChanged);
	messages.handle(settingsChanged);
	messages.handle(listCame);
	messages.handle(created);
	messages.handle(dissolved);
	messages.handle(detailsCame);
	messages.handle(memberChanged);
	messages.handle(unionAnswered);
	messages.handle(donated);
	messages.handle(galaxyChanged);
	messages.handle(galaxyMarked);
	messages.handle<MSG_RESP_ALLY_MRANK>([](const auto& answer) {
		if (answer.count > 0) show(&UnionPages::members, &UnionPageMembers::showMemberList, answer);
	});
	messages.handle<MSG_RESP_ALLY_MREQ>(
	    [](const auto& answer) { show(&UnionPages::members, &UnionPageMembers::showMemberJoinList, answer); });
	messages.handle<MSG_RESP_ALLY_NEWS>(
	    [](const auto& answer) { show(&UnionPages::news, &UnionPageNews::showUnionNews, answer); });
	messages.handle<MSG_RESP_KINGDOMRANK>([](const auto& answer) { g->_mgrUnion->respGlaxyList(answer); });
	return true;
}

void MgrUnion::forget() {
	leave();
	g->_dataPlayer->setunionEnergy(0);
	_lastGalaxies.clear();
}

void MgrUnion::respGlaxyList(const MSG_RESP_KINGDOMRANK& answer) {
	const auto galaxies = arrived(answer, answer.galaxies, answer.count);
	_lastGalaxies.assign(galaxies.begin(), galaxies.end());
	show(&UnionPages::galaxies, &UnionPageGalaxies::showGlaxy, answer);
	MgrMsgProcess::tellGuide(answer);
}

// ---- requests

void MgrUnion::ReqUnionList(MSG_REQ_ALLYRANK::Kind kind, int value) {
	MSG_REQ_ALLYRANK request;
	request.kind = kind;
	request.value = value;
	g->_mgrNetMsg->sendAlways(request);
}

void MgrUnion::ReqUnionDetailInfo(int unionId) { g->_mgrNetMsg->sendAlways(MSG_REQ_ALLY_INFO(unionId)); }

void MgrUnion::ReqUnionMemberList(int unionId, int page) {
	MSG_REQ_ALLY_MRANK request;
	request.unionId = unionId;
	request.page = static_cast<std::uint16_t>(page);
	g->_mgrNetMsg->sendAlways(request);
}

void MgrUnion::ReqJoinUnionPageList(int page) { g->_mgrNetMsg->sendAlways(MSG_REQ_ALLY_MREQ(page)); }

void MgrUnion::ReqUnionNews(int page) { g->_mgrNetMsg->sendAlways(MSG_REQ_ALLY_NEWS(page)); }

void MgrUnion::ReqGlaxyList(int kind, int page) {
	MSG_REQ_KINGDOMRANK request;
	request.kind = static_cast<MSG_REQ_KINGDOMRANK::Kind>(kind);
	request.page = static_cast<std::uint16_t>(page);
	g->_mgrNetMsg->sendAlways(request);
}

void MgrUnion::ReqCreateUnion() {
	LayerBusy::ask(MsgHead{sizeof(MsgHead), MSG_REQ_ALLY_CREATE}, MSG_RESP_ALLY_CREATE::ID);
}

void MgrUnion::ReqUnionDel() { g->_mgrNetMsg->ask(MSG_REQ_ALLY_DEL); }

void MgrUnion::ReqUnionChangeName(MSG_REQ_ALLY_CHANGENAME::Kind kind, const std::string& text) {
	MSG_REQ_ALLY_CHANGENAME request;
	request.kind = kind;
	const std::string fitting = wholeCharacters(text, sizeof request.text);
	std::copy_n(fitting.data(), fitting.size(), request.text);
	g->_mgrNetMsg->sendMsg(request);
}

void MgrUnion::ReqMyUnionSetting(int settings) { g->_mgrNetMsg->sendMsg(MSG_REQ_ALLY_CHANGESETTING(settings)); }

void MgrUnion::ReqUnionMemberOperator(int actor, int target, MSG_REQ_ALLYMEMBER_OPER::Operation operation,
                                      int unionId) {
	MSG_REQ_ALLYMEMBER_OPER request;
	request.playerId = actor;
	request.target = target;
	request.operation = operation;
	request.unionId = unionId;
	g->_mgrNetMsg->sendMsg(request);
}

void MgrUnion::ReqUnionOperator(int actor, int ownUnion, int targetUnion, MSG_REQ_ALLYUNION_OPER::Operation operation) {
	MSG_REQ_ALLYUNION_OPER request;
	request.playerId = actor;
	request.operation = operation;
	request.ownUnion = ownUnion;
	request.targetUnion = targetUnion;
	g->_mgrNetMsg->sendMsg(request);
}

void MgrUnion::ReqUnionDonate(int resource, int option, int extra) {
	MSG_REQ_ALLY_DONATE request;
	request.resource = resource;
	request.option = option;
	request.extra = extra;
	LayerBusy::ask(request, MSG_RESP_ALLY_DONATE::ID);
}

void MgrUnion::ReqGlaxyOperator(MSG_REQ_KINGDOM_OPER::Operation operation, int galaxyId) {
	MSG_REQ_KINGDOM_OPER request;
	request.operation = operation;
	request.galaxyId = galaxyId;
	LayerBusy::ask(request, MSG_RESP_KINGDOM_OPER::ID);
}

void MgrUnion::ReqGlaxyMarkTarget(int galaxyId) { g->_mgrNetMsg->sendMsg(MSG_REQ_ALLY_CHANGETARGET(galaxyId)); }

// ---- content

const GlaxyData* MgrUnion::getDataByGlaxyId(int id) const { return findRow(_galaxies, id); }

const GlaxyUpgradeData* MgrUnion::getGlaxyUpgradeByLevel(int level) const { return findRow(_galaxyLevels, level); }

const UnionDataInfo* MgrUnion::getUnionTechDataByLevel(int level) const { return findRow(_levels, level); }

int MgrUnion::lastLevel() const { return _levels.empty() ? 0 : _levels.rbegin()->first; }

const KingdomRank* MgrUnion::getGlaxyCachMsgData(int index) const {
	return index >= 0 && index < static_cast<int>(_lastGalaxies.size()) ? &_lastGalaxies[index] : nullptr;
}

// ---- texts

void MgrUnion::getFormatTechInfo(const std::string& separator, const std::string& text,
                                 std::vector<std::string>& pieces) {
	for (const std::string& piece : split(text, separator)) {
		if (piece.empty()) return;
		pieces.push_back(piece);
	}
}

void MgrUnion::popNotes(int code) {
	static const std::map<int, int> texts = {
	    {-51, 27495}, {-29, 27470},   {-28, 27469},   {-27, 28018},   {-25, 27472},  {-24, 27471},
	    {-20, 27222}, {-17, 27398},   {-16, 27397},   {-15, 27396},   {-14, 27398},  {-13, 27398},
	    {-12, 27395}, {-11, 27394},   {-10, 27393},   {-9, 27392},    {-8, 27366},   {-7, 27390},
	    {-6, 27388},  {-5, 27475},    {-4, 27388},    {-3, 27380},    {-2, 27387},   {-1, 27386},
	    {0, 1222},    {14004, 27462}, {14005, 27246}, {14008, 27245}, {27220, 27220}};
	const auto known = texts.find(code);
	LayerTip::OpenDialog(known == texts.end() ? std::string() : text(known->second));
}

// ---- who the player is in his union

bool MgrUnion::isLeader() { return g->_dataPlayer->getunionId() >= 1 && g->_dataPlayer->getunionPosition() == 0; }

bool MgrUnion::mayManage() {
	const int position = g->_dataPlayer->getunionPosition();
	return g->_dataPlayer->getunionId() >= 1 && position >= 0 && position <= 1;
}

void MgrUnion::belong(int unionId) {
	constexpr int joined = 1212040;
	DataPlayer& player = *g->_dataPlayer;
	const bool stays = std::max(unionId, 0) == std::max(player.getunionId(), 0);
	if (!stays) leave();
	player.setunionId(unionId);
	if (stays || !findScreen<LayerUnionMain>()) return;  // that asks for its details when it opens
	turnTo(UnionList);                                   // without "Join"
	if (unionId < 1) return;
	g->_mgrUnion->ReqUnionDetailInfo(unionId);
	LayerTip::OpenDialog(joined);
}

void MgrUnion::leave() {
	DataPlayer& player = *g->_dataPlayer;
	player.setunionId(-1);
	player.setunionPosition(-1);
	player.setunionLevel(0);
	player.setunionKingdom(0);
}
