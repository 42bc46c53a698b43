#include "hub/endless/LayerUnlimit.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/uiText.h"
#include "app/widgets/putIcon.h"
#include "app/widgets/slideRows.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "events/shop/MgrShop.h"
#include "events/shop/offerShop.h"
#include "hangar/LayerCabin.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/endless/MgrUnlimit.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

constexpr int surprise = 120012;                        // an item type
constexpr int actionForRun = 1100, bonusFactor = 1105;  // constants
constexpr int noGoldForHelper = 1033, noActionPoints = 1074, noGold = 8009;
constexpr std::size_t rowsOfPage = 10;

}  // namespace

void LayerUnlimit::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Endless.json");
	_root->pos = {0, -93};           // below the hub's banner
	g->_mgrUnlimit->setHelperID(0);  // whom he chose before he left the lobby
	g->_mgrUnlimit->setHelperIconID(0);
	_pages = &_root->ui<Pages>("PageView_Backpack");
	_goOn = _root->ui<TextBox>("Label_Function").text();
	_pages->onTurned([this](Pages*) { turned(); });
	_root->ui<Widget>("Label_Tip").visible = g->_mgrUnlimit->getDataFriends().empty();
	_root->ui<Button>("Panel_Button_Return>Button_Return").onClick([this] {
		_step == Helpers ? closeNextTime() : reqStep(Helpers);
	});
	_root->ui<Button>("Panel_Button_Cabin>Button_Cabin").onClick([this] {
		closeNextTime();
		if (auto* screen = openScreen<LayerCabin>()) screen->initEnter(1);
	});
	_root->ui<Button>("Panel_Button_Function>Button_Function").onClick([this] { reqStep(_step + 1); });
}

// Helpers that are there stay, with the one that the player has chosen.
void LayerUnlimit::onReturn() {
	const List* rows = page();
	if (!rows || rows->count() < 1) return reqStep(Helpers);
	if (_step == Goods) reqStep(Goods);
}

// The goods and the run are awaited by who asks for them. A page that is only turned to locks nothing.
void LayerUnlimit::setButtonLock(bool on) { g->_mgrMsgProcess->await(MSG_RESP_UNLIMIT_HELPER::ID, on); }

List* LayerUnlimit::page() const { return dynamic_cast<List*>(_pages->page(_pages->current())); }

void LayerUnlimit::reqStep(int step) {
	if (g->_mgrMsgProcess->awaits({MSG_RESP_UNLIMIT_HELPER::ID, MSG_RESP_UNLIMIT_PROPS::ID, MSG_RESP_JOIN_UNLIMIT::ID}))
		return log("%s", "button is lock!!!");
	switch (step) {
		case Helpers:
			_root->ui<Widget>("Label_Tip").visible = g->_mgrUnlimit->getDataFriends().empty();
			setButtonLock(true);
			_pages->clear();
			return askForPage(0);
		case Goods: _asked = Goods; return g->_mgrUnlimit->postUnlimitShop();
		case Run: {
			const InfoConst* needed = g->_mgrConst->findById(actionForRun);
			if (!needed || g->_dataPlayer->getAction() < needed->v_integer) return LayerTip::OpenDialog(noActionPoints);
			g->_mgrUnlimit->postJoinUnlimitBattle();
			return;
		}
		default: return;
	}
}

// ---- helpers

void LayerUnlimit::askForPage(int page) {
	_asked = Helpers;
	_askedPage = page;
	g->_mgrUnlimit->postHelper(page);
}

bool LayerUnlimit::awaitsPage(int page) const { return _asked == Helpers && page == _askedPage; }
bool LayerUnlimit::awaitsGoods() const { return _asked == Goods; }

void LayerUnlimit::turned() {
	if (_step != Helpers || _pages->current() == _askedPage) return;
	if (auto* left = dynamic_cast<List*>(_pages->page(_askedPage))) left->clear();
	askForPage(_pages->current());
}

void LayerUnlimit::initFriend() {
	MgrUnlimit& endless = *g->_mgrUnlimit;
	if (_step != Helpers) _pages->clear();
	_step = Helpers;
	_chosen = nullptr;
	endless.setHelperID(0);
	endless.setHelperIconID(0);
	showRandomDis();
	_root->ui<TextBox>("Label_InterfaceName").set(text(11002));
	_root->ui<TextBox>("Label_Function").set(_goOn);
	_root->ui<Widget>("Label_Tip").visible = endless.getDataFriends().empty();
	const int pages = endless.getTotalPage();
	_root->ui<TextBox>("Label_PageNumber").set(pages > 0 ? format("%d/%d", {endless.getCurPage(), pages}) : "");

	while (_pages->count() > std::max(1, endless.getTotalPage())) _pages->eraseLast();
	while (_pages->count() < endless.getTotalPage()) _pages->insert(_root->ui<List>("ListView_Backpack_2").clone());
	List* rows = page();
	if (!rows) return;
	rows->clear();
	for (const EndlessHelper& helper : endless.getDataFriends()) {
		auto* cell = _root->ui<Layout>("Panel_Information_2").clone<Layout>();
		fillHelper(*cell, helper);
		rows->insert(cell);
	}
	slideIn(*rows);
}

void LayerUnlimit::fillHelper(Layout& cell, const EndlessHelper& helper) {
	const float factor = g->_mgrConst->real(bonusFactor, 1);
	cell.ui<TextBox>("Label_FriendName").set(fieldText(helper.name));
	cell.ui<TextBox>("Label_GrossScoreAdd").set(text(2001) + g->_dataPlayer->getadditional());
	cell.ui<TextBox>("Label_GrossScoreAddValue")
	    .set(format(text(2006), {static_cast<int>(factor * static_cast<float>(helper.scoreBonus))}));
	cell.ui<TextBox>("Label_GoldValue").set(std::to_string(helper.price));
	putIcon(g->_mgrPlayerInfo->getPlayerHeadIconID(helper.head), cell.ui<Layout>("Panel_Icon"));
	cell.ui<Image>("Image_Icon").onClick([id = helper.playerId] { g->_mgrPlayerInfo->postFindPlayerInfo(id); });
	cell.ui<Widget>("Panel_Value").onClick([this, helper, &cell] { choose(helper, cell); });
}

void LayerUnlimit::choose(const EndlessHelper& helper, Layout& cell) {
	if (_step != Helpers) return;
	if (g->_dataPlayer->getDataResource().gold < helper.price) return LayerTip::OpenDialog(noGoldForHelper);
	MgrUnlimit& endless = *g->_mgrUnlimit;
	const bool again = _chosen && endless.getHelperID() == helper.playerId;
	if (_chosen) _chosen->removeFromParent();
	_chosen = nullptr;
	endless.setHelperID(again ? 0 : helper.playerId);
	endless.setHelperIconID(again ? 0 : helper.head);
	if (again) return;
	_chosen = _root->ui<Widget>("Panel_Information_Choose_2").clone();
	_chosen->pos = {};
	cell.add(_chosen);
}

// ---- goods

void LayerUnlimit::initShop() {
	_step = _asked = Goods;
	_chosen = nullptr;
	_pages->clear();
	showRandomDis();
	_root->ui<Widget>("Label_Tip").visible = false;
	_root->ui<TextBox>("Label_InterfaceName").set(text(4002));
	_root->ui<TextBox>("Label_Function").set(text(11016));
	_root->ui<TextBox>("Label_PageNumber").set("");

	auto* rows = _root->ui<List>("PageView_Backpack_1>ListView_Backpack").clone<List>();
	_pages->insert(rows);
	updateUIShop();
	slideIn(*rows);
}

void LayerUnlimit::updateUIShop() {
	List* rows = page();
	if (_step != Goods || !rows) return;
	const std::vector<InfoShop> goods = g->_mgrShop->queryShopByType(ShopEndlessProps);
	while (rows->count() > static_cast<int>(std::min(goods.size(), rowsOfPage))) rows->eraseLast();
	for (int i = 0; i < rows->count(); ++i)
		if (auto* cell = dynamic_cast<Layout*>(rows->item(i))) fillGoods(*cell, goods[i]);
}

void LayerUnlimit::fillGoods(Layout& cell, const InfoShop& goods) {
	auto& price = cell.ui<TextBox>("Label_Gold");
	price.set(std::to_string(goods.price));
	showMet(price, MgrShop::checkResource(goods.price, goods.price_type));
	auto& currency = cell.ui<Layout>("Panel_GoldDiamond");
	currency.removeAll();
	if (goods.price_type == 1 || goods.price_type == 2) {
		auto* mark = _root->ui<Image>(goods.price_type == 1 ? "Image_Diamond" : "Image_Gold").clone();
		mark->anchor = mark->pos = {};
		currency.add(mark);
	}

	const Props* owned = goods.itemtype == surprise ? nullptr : g->_mgrShop->getUnLimitPropByID(goods.itemtype);
	cell.ui<TextBox>("Label_Num").set(owned ? std::to_string(owned->count) : "");
	cell.ui<Widget>("Image_SubscriptBox").visible = owned;
	if (const InfoItem* type = g->_mgrItem->queryItemTypeById(goods.itemtype)) {
		cell.ui<TextBox>("Label_PropName").set(text(type->name));
		cell.ui<TextBox>("Label_Info").set(text(type->dis));
		putIcon(type->icon, cell.ui<Layout>("Panel_Icon"));
	}
	cell.ui<Button>("Button_Buy").onClick([this, goods] { buy(goods); });
}

void LayerUnlimit::buy(const InfoShop& goods) {
	if (_step != Goods) return;
	if (MgrShop::checkResource(goods.price, goods.price_type))
		return static_cast<void>(g->_mgrUnlimit->postBuyUnlimitProps(goods.id));
	if (goods.price_type == 1) return LayerTip::OpenConfirmBuyDialog();
	offerShop(text(noGold), ShopGold);
}

// ---- the surprise: one of several bonuses

void LayerUnlimit::showRandomDis() {
	constexpr int lendsPart = 4, levelAndName = 1300003;
	auto& panel = _root->ui<Layout>("Panel_Image>Panel_Value");
	panel.visible = false;
	const Item* item = _step == Goods ? g->_mgrItem->queryItemByPropId(surprise) : nullptr;
	const InfoRandomBuf* bonus =
	    item ? g->_mgrShop->getInfoRandomBufByID(static_cast<int>(item->getAttr(AttrLevel))) : nullptr;
	if (!bonus) return;
	std::string words = text(bonus->dis);
	if (bonus->type == lendsPart && bonus->dis == levelAndName) {
		const InfoItem* part = g->_mgrItem->queryItemTypeById(static_cast<int>(bonus->v_real));
		words = format(words, {static_cast<int>(bonus->v_real2), part ? text(part->name) : ""});
	}
	panel.visible = true;
	panel.ui<TextBox>("Label_Value").set(words);
}

void LayerUnlimit::updateRandomDis() {
	_root->ui<Layout>("Panel_Image>Panel_Value").visible = false;
	Skeleton* burst = _step == Goods ? Skeleton::create("U02_UI_Endless") : nullptr;
	if (!burst) return showRandomDis();
	_root->ui<Layout>("Panel_Value_Effect").add(burst);
	burst->onMovement([this](Skeleton* burst, int kind, const std::string&) {
		if (kind != Skeleton::complete) return;
		burst->removeFromParent();
		showRandomDis();
	});
	burst->play("Click", -1, 0);
}
