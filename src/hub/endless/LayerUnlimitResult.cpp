#include "hub/endless/LayerUnlimitResult.h"

#include <algorithm>
#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "app/utils/NumberActs.h"
#include "app/widgets/putIcon.h"
#include "content/DB_BaseItem.h"
#include "content/MgrConst.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/shop/MgrShop.h"
#include "events/shop/MgrVip.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/itemIcon.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/LayerGuiMain.h"
#include "hub/endless/LayerUnlimitRankUp.h"
#include "hub/endless/MgrUnlimit.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "player/MgrItem.h"

namespace {

constexpr int boxCount = 9;
constexpr int settlementSound = 3007, chestsSound = 3008, shuffleSound = 3035, openSound = 3036;
constexpr int noneLeft = 1096;

}  // namespace

void LayerUnlimitResult::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_EndlessSettle.json");
	for (int i = 0; i < boxCount; ++i) {
		auto& box = _root->ui<Image>(format("Image_Box_%d", {i + 1}));
		box.onClick([this, i] { touchBox(i); });
		_boxes.push_back(&box);
	}
	_root->ui<Button>("Button_Draw").onClick([this] { openAllFree(); });
	_root->ui<Button>("Button_Continue").onClick([this] { leave(); });
	updateOn(true);
}

void LayerUnlimitResult::onExit() {
	LayerBase::onExit();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->doShowGuiMainByLayer();
}

void LayerUnlimitResult::onReturn() { _answer.hurry(); }

// ---- the answer

void LayerUnlimitResult::waitForData() {
	constexpr float longestAnswer = 15;
	_answer.begin(longestAnswer);
	visible = false;
	LayerBusy::show(true);
}

void LayerUnlimitResult::update(float dt) {
	LayerBase::update(dt);
	if (_paying && !g->_mgrMsgProcess->awaits({MSG_RESP_UNLIMIT_OPENBOX::ID})) takeBack();  // nothing has come
	if (!_answer.waits()) return;
	if (g->_mgrUnlimit->result.arrived) return show();
	LayerBusy::show(true);  // others that waited hide it
	if (!_answer.isOver(dt)) return;
	LayerBusy::show(false);
	g->_mgrLogin->tellResultLost();
	closeNextTime();
}

void LayerUnlimitResult::show() {
	_answer.end();
	LayerBusy::show(false);
	createBoxes();
	initContent();
	visible = true;
	if (!g->_mgrUnlimit->result.success) g->_mgrLogin->tellResultLost();
}

void LayerUnlimitResult::initContent() {
	const DataUnlimitResult& result = g->_mgrUnlimit->result;
	const auto set = [this](const char* label, const std::string& value) { _root->ui<TextBox>(label).set(value); };
	set("Label_ScoreMultiplierValue", format("%d%%", {result.scoreMultiplier}));
	ActionNumberUtils::setTextAction(&_root->ui<TextBox>("Label_TotalScoreValue"), 0, result.totalScore, 0, 3);
	set("Label_GoldAwardFoundationValue", std::to_string(result.baseGold));
	set("Label_BeyondTheFriendBonusValue", std::to_string(result.friendBonusGold));
	set("Label_GoldValue", g->_mgrVip->withBonus(result.totalGold, EffectEndlessGold));
	set("Label_HighestScoreValue", g->_mgrVip->withBonus(result.highestScore, EffectEndlessScore));
	showHelper();

	if (_freeLeft < 1) return showSettlement();
	showFree();
	_root->ui<Layout>("Panel_EndlessSettle").visible = false;
	_root->ui<Layout>("Panel_RewardChestS").visible = true;
	if (Skeleton* rays = Skeleton::create("U02_RewardChest")) {
		auto& place = _root->ui<Layout>("Panel_BgEffect");
		rays->pos = place.box().middle();
		place.add(rays);
		rays->play("Stand", -1, 1);
	}
	g->_mgrSound->playEffect(chestsSound);
	after(2.5f, [this] { shuffle(); });
}

void LayerUnlimitResult::showHelper() {
	const DataUnlimitResult& result = g->_mgrUnlimit->result;
	const bool helped = result.assistPlayerId >= 1;
	_root->ui<TextBox>("Label_AssistInFightingFriend").set(helped ? result.assistName : "");
	_root->ui<TextBox>("Label_Name").set("");
	_root->ui<TextBox>("Label_ForceValue").set(helped ? std::to_string(result.assistForce) : "");
	_root->ui<Widget>("Label_Force").visible = helped;
	_root->ui<Widget>("Panel_AssistInFightingBox").visible = helped;
	_root->ui<Image>("Panel_EndlessSettle>Image_Icon").visible = helped;
	putIcon(helped ? g->_mgrPlayerInfo->getPlayerHeadIconID(result.assistHeadId) : 0,
	        _root->ui<Layout>("Panel_EndlessSettle>Panel_Icon"));
}

void LayerUnlimitResult::showSettlement() {
	g->_mgrSound->playEffect(settlementSound);
	_root->ui<Layout>("Panel_RewardChestS").visible = false;
	_root->ui<Layout>("Panel_EndlessSettle").visible = true;
}

void LayerUnlimitResult::leave() {
	if (g->_mgrUnlimit->result.rankUp)
		if (auto* rise = openScreen<LayerUnlimitRankUp>()) rise->initContent();
	closeNextTime();
}

// ---- the chests

bool LayerUnlimitResult::putItem(int box, const InfoItem* type) {
	Layout* icon = type ? itemIcon(_root->ui<Widget>("Panel_Templates"), *type) : nullptr;
	if (!icon) return false;
	auto& place = _boxes[box]->ui<Layout>("Panel_Icon");
	place.removeAll();
	place.add(icon);
	return true;
}

// All that the chests hold is seen for a moment.
void LayerUnlimitResult::createBoxes() {
	const DataUnlimitResult& result = g->_mgrUnlimit->result;
	std::size_t next = 0;
	const auto put = [&](const InfoItem* type) {
		if (next < _boxes.size() && putItem(static_cast<int>(next), type)) ++next;
	};
	for (const int id : result.rewardItemIds) {
		const Item* item = g->_mgrItem->queryItemByID(id);
		put(item ? &item->getItemType() : nullptr);
	}
	for (const int type : result.displayItemTypes) put(g->_mgrItem->queryItemTypeById(type));
	_freeLeft = static_cast<int>(result.rewardItemIds.size());
	_paidLeft = result.paidChests;
	_busy = true;
}

void LayerUnlimitResult::showFree() {
	_root->ui<TextBox>("Label_ChestValue").set(format(text(2003), {_freeLeft}));
	_root->ui<TextBox>("Label_Info").set(format(text(4031), {_freeLeft}));
	constexpr int openAll = 205205, goOn = 205206;
	_root->ui<Button>("Button_Draw").title(text(_freeLeft > 0 ? openAll : goOn));
}

Skeleton* LayerUnlimitResult::animate(int box, const char* movement, int loop) {
	auto& place = _boxes[box]->ui<Layout>("Panel_Effect");
	place.removeAll();
	Skeleton* lid = Skeleton::create("U02_OpenChestB");
	if (!lid) return nullptr;
	lid->pos = place.box().middle();
	place.add(lid);
	lid->play(movement, -1, loop);
	return lid;
}

void LayerUnlimitResult::shuffle() {
	for (int i = 0; i < boxCount; ++i) {
		Skeleton* lid = animate(i, "Close", 0);
		if (!lid) continue;
		lid->onMovement([this, i](Skeleton*, int kind, const std::string&) {
			if (kind != Skeleton::complete) return;
			_boxes[i]->ui<Layout>("Panel_Icon").removeAll();
			animate(i, "Stand", 1);
		});
	}
	after(1, [this] {
		g->_mgrSound->playEffect(shuffleSound);
		_root->play(format("RewardChestS_Move%d", {_freeLeft % 3 + 1}), [this] { _busy = false; });
	});
}

void LayerUnlimitResult::touchBox(int box) {
	if (_busy) return;
	if (const auto opened = _opened.find(box); opened != _opened.end()) {
		const Item* item = g->_mgrItem->queryItemByID(opened->second);
		if (!item) return;
		if (auto* details = openScreen<LayerAssemblyMessage>()) details->showByPrpps(item->getDataItem(), false, false);
		return;
	}
	if (_freeLeft > 0) {
		openFree(box);
	} else if (_paidLeft < 1) {
		LayerTip::OpenDialog(noneLeft);
	} else if (_reserved < 0) {
		buyBox(box);
	}
}

bool LayerUnlimitResult::openFree(int box) {
	const int item = g->_mgrUnlimit->result.rewardItemIds[--_freeLeft];
	showFree();
	return openBox(box, item);
}

bool LayerUnlimitResult::openBox(int box, int itemId) {
	const Item* item = g->_mgrItem->queryItemByID(itemId);
	if (!item || !putItem(box, &item->getItemType())) return false;
	_opened[box] = itemId;
	if (Skeleton* lid = animate(box, "Open", 0))
		lid->onMovement([](Skeleton* lid, int kind, const std::string&) {
			if (kind == Skeleton::complete) lid->removeFromParent();
		});
	g->_mgrSound->playEffect(openSound);
	return true;
}

void LayerUnlimitResult::openAllFree() {
	if (_busy || _paying) return;
	if (_freeLeft < 1) return showSettlement();
	for (int i = 0; i < boxCount && _freeLeft > 0; ++i)
		if (!_opened.contains(i)) openFree(i);
}

// ---- more of them, for diamonds

int LayerUnlimitResult::getDiamondPrice(int bought) {
	constexpr int usual = 100;
	const InfoConst* prices = g->_mgrConst->findById(1128);
	if (!prices) return usual;
	const std::vector<std::string> entries = DB_BaseItem::split(prices->v_text, "|");
	if (bought >= static_cast<int>(entries.size())) return usual;
	const std::vector<std::string> numbers = DB_BaseItem::split(entries[bought], ",");
	return numbers.size() == 2 ? std::atoi(numbers[1].c_str()) : usual;
}

void LayerUnlimitResult::buyBox(int box) {
	const int price = getDiamondPrice(_paid);
	if (!MgrShop::checkResource(price, 1)) return LayerTip::OpenConfirmBuyDialog();
	_reserved = box;
	_opened[box] = 0;
	LayerTip::OpenConfirmConsumeDialog(
	    price, format(text(18044), {price, _paidLeft}),
	    [this] {
		    _paying = g->_mgrUnlimit->postUnlimitOpenBox();
		    if (!_paying) takeBack();
	    },
	    [] {
		    if (auto* result = findScreen<LayerUnlimitResult>()) result->takeBack();
	    });
}

void LayerUnlimitResult::takeBack() {
	_paying = false;
	_opened.erase(_reserved);
	_reserved = -1;
}

void LayerUnlimitResult::payBox(int paidLeft, int itemId) {
	_paying = false;
	++_paid;
	_paidLeft = paidLeft;
	if (_reserved < 0) return;
	const int box = _reserved;
	_reserved = -1;
	if (!openBox(box, itemId)) _opened.erase(box);
}
