#include "events/shop/MgrShop.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>
#include <utility>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "app/utils/uiText.h"
#include "content/DB_BaseItem.h"
#include "content/MgrConst.h"
#include "content/readTable.h"
#include "events/auction/LayerAuction.h"
#include "events/board/LayerFlyChess.h"
#include "events/shop/LayerShop.h"
#include "events/shop/LayerVip.h"
#include "heroes/LayerCardShow.h"
#include "hub/city/MgrBuilds.h"
#include "hub/stages/LayerTollgate.h"
#include "java/Channel.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "net/messages/CardRecords.h"
#include "net/messages/PaidAction.h"
#include "net/messages/SettingRecords.h"
#include "net/messages/VipRecords.h"
#include "player/DataPlayer.h"
#include "pvp/LayerPirate.h"
#include "pvp/MgrBossBuild.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/fleetNews.h"
#include "social/LayerRank.h"
#include "social/MgrFriends.h"
#include "social/union/LayerUnionMain.h"

namespace {

constexpr int packList = 341842, sellPack = 493826;  // messages to the Java side

// ---- purchases: the screens that need theirs for more than a tip add it here

constexpr std::uint32_t notEnoughDiamonds = 3015, noneLeft = 1021;
constexpr int noneLeftToday = 1039, morePlaces = 9038, bought = 18016, engineerDone = 27057, purchaseFailed = 18017;

void showPurchase(const MSG_RESP_OPENQUEU& answer) {
	if (answer.result == notEnoughDiamonds) return LayerTip::OpenConfirmBuyDialog();
	if (answer.result != 0)
		return LayerTip::OpenDialog(answer.result == noneLeft ? noneLeftToday : static_cast<int>(answer.result));
	if (answer.kind == PaidAction::moreFriends) {
		LayerTip::OpenDialog(morePlaces);
		g->_mgrFriends->placesBought();
	}
	if (answer.kind == PaidAction::actionPoints) LayerTip::OpenDialog(bought);
	auto* map = findScreen<LayerTollgate>();
	if (map && answer.kind == PaidAction::sweepCards) map->refreshSweepCardNum();
	if (map && answer.kind == PaidAction::stageAttempts) map->goTimeLimitExtendFun();
	auto* cards = findScreen<LayerCardShow>();
	if (cards && (answer.kind == PaidAction::chest || answer.kind == PaidAction::largeChest)) cards->showReward();
	auto* ranking = findScreen<LayerRank>();
	if (ranking && answer.kind == PaidAction::challenge) ranking->onTimeLimitExtendFun();
	auto* unions = findScreen<LayerUnionMain>();
	if (unions && answer.kind == PaidAction::moreDonations) unions->doNateLimitTimeFun();
	if (unions && answer.kind == PaidAction::galaxyAttack) unions->doGlaxyLimitTimeFun();
	auto* board = findScreen<LayerFlyChess>();
	if (board && answer.kind == PaidAction::diceRoll) board->doLimitTime();
	g->_mgrBuilds->RespRepair(answer.kind);
	if (answer.kind == PaidAction::raid) LayerTip::OpenDialog("Success....");
	if (answer.kind == PaidAction::pirates && openScreen<LayerPirate>()) LayerPirate::doBattleBoss();
	if (answer.kind == PaidAction::engineer) {
		g->_mgrBossBuild->removeQueueById(static_cast<int>(answer.target));
		LayerTip::OpenDialog(engineerDone);
	}
}

void paid(const MSG_RESP_OPENQUEU& answer) {
	showPurchase(answer);
	tellFleet(answer);
}

void cardBought(PurchaseKind kind, int id) {
	kind == PurchaseGodCard ? g->_mgrPVPBoss->addGod(id) : g->_mgrPVPBoss->addBoss(id);
	if (auto* cards = findScreen<LayerCardShow>()) cards->RefenceCardShow();
}

void cardPaid(const MSG_RESP_BUYMONEY& answer) {
	const int card = answer.kind == PurchaseShopRow ? 0 : g->_mgrShop->cardAnswered();
	if (answer.result == notEnoughDiamonds) return LayerTip::OpenConfirmBuyDialog();
	if (answer.result != 0) return LayerTip::OpenDialog(purchaseFailed);
	if (answer.kind == PurchasePlaneCard) return;  // the item comes by itself
	if (answer.kind == PurchaseGodCard || answer.kind == PurchaseBossCard) return cardBought(answer.kind, card);
	LayerTip::OpenDialog(bought);
	if (auto* shop = findScreen<LayerShop>()) shop->setBuyResult(true);
}

void vipRewarded(const MSG_RESP_VIP_REWARD& answer) {
	auto* levels = findScreen<LayerVip>();
	if (answer.result != 0) return LayerTip::OpenDialog(static_cast<int>(answer.result));
	if (!levels) return;
	levels->showRewardConfirmBox(g->_dataPlayer->vipLevel);
	levels->showWaiting();
}

// ---- codes that bring a reward

constexpr int codeInvalid = 1038, codeRedeemed = 1037;

// "6,301001,1": a resource type, an item type where the resource is one, and how many.
rewardObj rewardOf(const std::string& text) {
	std::vector<std::string> parts = DB_BaseItem::split(text, ",");
	parts.resize(3);
	const int type = std::atoi(parts[0].c_str());
	const bool isItem = (type >= 6 && type <= 13) || type == 15 || type == 16;
	const bool isResource = (type >= 1 && type <= 5) || (type >= 30 && type <= 32);
	return {isItem ? std::atoi(parts[1].c_str()) : isResource ? type : 0, std::atoi(parts[2].c_str())};
}

void redeemed(const RedeemedCode& answer) {
	if (answer.result == -1 || answer.result == 0)
		return LayerTip::OpenDialog(answer.result ? codeInvalid : codeRedeemed);
	const InfoConst* list = g->_mgrConst->findById(answer.result);
	if (!list) return;
	std::vector<rewardObj> rewards;
	for (const std::string& reward : DB_BaseItem::split(list->v_text, "|")) rewards.push_back(rewardOf(reward));
	if (!rewards.empty()) LayerTip::OpenRewardConfirmBox(rewards, "", false);
}

}  // namespace

bool MgrShop::init() {
	g->_mgrMsgProcess->handle(paid);
	g->_mgrMsgProcess->handle(cardPaid);
	g->_mgrMsgProcess->handle(redeemed);
	g->_mgrMsgProcess->handle(vipRewarded);
	LayerAuction::hearServer();

	readTable(
	    "SELECT `id`,`explain`,`shoptype`,`itemtype`,`num`,`price_type`,`price`,`price_old`,`is_random` FROM `shop`",
	    [this](int id, IdbEnumerator& columns) {
		    InfoShop& row = _rows[id] = {};
		    row.id = id;
		    readColumns(columns, 1, row.explain, row.shoptype, row.itemtype, row.num, row.price_type, row.price,
		                row.price_old, row.is_random);
	    });
	readTable("SELECT `id`,`type`,`v_real`,`dis`,`chance`,`v_real2`,`flod` FROM `random_buff`",
	          [this](int id, IdbEnumerator& columns) {
		          const auto [row, isFirst] = _randomBuffs.try_emplace(id);
		          if (!isFirst) return;
		          InfoRandomBuf& buff = row->second;
		          buff.id = id;
		          readColumns(columns, 1, buff.type, buff.v_real, buff.dis, buff.chance, buff.v_real2, buff.flod);
	          });
	readTable("SELECT `card_type`,`time`,`name`,`dis`,`icon` FROM `vip_effect`",
	          [this](int card, IdbEnumerator& columns) {
		          InfoVipEffect& row = _vipEffects[card] = {};
		          row.card_type = card;
		          readColumns(columns, 1, row.time, row.name, row.dis, row.icon);
	          });
	return true;
}

std::vector<InfoShop> MgrShop::queryShopByType(ShopType type) const {
	std::vector<InfoShop> found;
	for (const auto& [id, row] : _rows)
		if (row.shoptype == type) found.push_back(row);
	return found;
}

const InfoShop* MgrShop::getInfoShopByID(int id) const { return findRow(_rows, id); }
const InfoRandomBuf* MgrShop::getInfoRandomBufByID(int id) const { return findRow(_randomBuffs, id); }
const InfoVipEffect* MgrShop::getVipEffect(int cardType) const { return findRow(_vipEffects, cardType); }

bool MgrShop::checkResource(int amount, int type) {
	const DataResources& has = g->_dataPlayer->getDataResource();
	return (type == 1 && has.diamond >= amount) || (type == 2 && has.gold >= amount);
}

// ---- diamonds for money

void MgrShop::getPayItemList() const { SendMessageToJava(packList, {}); }

// Records joined by "|": id, name, diamonds, bonus diamonds, badge, type, price.
void MgrShop::setHttpData(const std::string& list) {
	constexpr std::size_t fields = 7;
	clearShopProps();
	for (const std::string& record : uiGlobalStringSplit(list, "|")) {
		const std::vector<std::string> field = uiGlobalStringSplit(record, ",");
		if (field.size() < fields) continue;
		const auto number = [&field](int i) { return std::atoi(field[i].c_str()); };
		addQvItem(
		    {number(0), field[1], number(2), number(3), number(5), number(4), std::strtof(field[6].c_str(), nullptr)});
	}
	if (auto* shop = findScreen<LayerShop>()) shop->onShowPayList();
}

void MgrShop::pay(int packId) {
	if (!g->_mgrLogin->mayBuy()) return;
	constexpr int doubleTouch = 1000, patience = 5000;  // the store says nothing to who thinks better of it
	if (_paidAt && steadyMillis() - *_paidAt < (_packAwaited ? patience : doubleTouch)) return;
	_paidAt = steadyMillis();
	_packAwaited = packId;
	g->_mgrNetMsg->showConnect();
	SendMessageToJava(sellPack,
	                  {{"id", std::to_string(packId)}, {"qorid", g->_dataPlayer->getQorId()}, {"serverid", "1"}});
}

int MgrShop::storeAnswered() { return std::exchange(_packAwaited, 0); }

const DiamondCard* MgrShop::findCard(int pack) {
	static constexpr DiamondCard cards[] = {{10766, 26717, 26714}, {10767, 26718, 26715}, {10768, 26719, 26716}};
	const auto* card = std::ranges::find(cards, pack, &DiamondCard::pack);
	return card == std::end(cards) ? nullptr : card;
}

void MgrShop::buyCard(PurchaseKind kind, int id) {
	if (g->_mgrMsgProcess->askOnce(MSG_REQ_BUYMONEY(kind, id), MSG_RESP_BUYMONEY::ID)) _cardAsked = id;
}

int MgrShop::cardAnswered() { return std::exchange(_cardAsked, 0); }

void MgrShop::buy(PaidAction::Kind kind, std::uint32_t target) {
	LayerBusy::ask(PaidAction(kind, target), MSG_RESP_OPENQUEU::ID);
}

// ---- bought for the next endless run

void MgrShop::addUnLimitProp(const Props& prop) {
	const std::uint32_t type = prop.typeId;  // a record's field may lie at any address
	const auto same = std::ranges::find(_endlessProps, type, &Props::typeId);
	if (same != _endlessProps.end()) return void(same->count += bounded(prop.count));
	_endlessProps.push_back(prop);
	_endlessProps.back().count = bounded(prop.count);
}

const Props* MgrShop::getUnLimitPropByID(std::uint32_t typeId) const {
	const auto found = std::ranges::find(_endlessProps, typeId, &Props::typeId);
	return found == _endlessProps.end() ? nullptr : &*found;
}
