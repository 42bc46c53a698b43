#include "events/shop/LayerShop.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "app/utils/supportPage.h"
#include "app/widgets/slideRows.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "hub/endless/LayerUnlimit.h"
#include "net/MgrNetMsg.h"
#include "net/messages/CardRecords.h"
#include "player/DataPlayer.h"
#include "pvp/MgrPVPBoss.h"

namespace {

void buy(const InfoShop& row) {
	constexpr int storeFull = 28018;
	const DataResources& has = g->_dataPlayer->getDataResource();
	if (row.shoptype == ShopEnergy && has.energy >= g->_mgrPVPBoss->getMaxEnergyStorage())
		return LayerTip::OpenDialog(storeFull);
	if (has.diamond < row.price) return LayerTip::OpenConfirmBuyDialog();
	LayerBusy::ask(MSG_REQ_BUYMONEY(PurchaseShopRow, static_cast<std::uint32_t>(row.id)), MSG_RESP_BUYMONEY::ID);
}

const char* badgeOf(int flag) {
	switch (flag) {
		case 2: return "Panel_Templates>Panel_Footnote_3";
		case 3: return "Panel_Templates>Panel_Footnote_2";
		case 4: return "Panel_Templates>Panel_Footnote_1";
		default: return nullptr;
	}
}

// For goods of which nothing more is told.
void centreName(Widget& row) {
	auto& words = row.ui<Widget>("Panel_Value");
	words.ui<TextBox>("Label_TaskName").pos.y = words.size().height / 2;
}

}  // namespace

void LayerShop::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Buy.json");
	_root->pos = {0, -93};  // below the hub's banner
	_list = &_root->ui<List>("Panel_BottomFrame>ListView_Backpack");
	auto& goods = _root->ui<Button>("Panel_BottomFrame>Button_Gold");
	auto& pages = _root->ui<Button>("Panel_BottomFrame>Button_FreeDiamond");
	auto& energy = _root->ui<Button>("Panel_BottomFrame>Button_Energy");
	pages.visible = energy.visible = false;
	for (Button* tab : {&goods, &pages, &energy}) _tabs.addToggleButton(tab);
	goods.onClick([this, &goods] {
		_tabs.setSelect(&goods);
		if (_type == ShopDiamonds || _type == ShopWebPages) onShow(ShopDiamonds);
	});
	pages.onClick([this, &pages] {
		_type = ShopWebPages;
		fillList();
		_tabs.setSelect(&pages);
	});
	_root->ui<Button>("Panel_BottomFrame>Button_Chat").onClick([] { openSupportPage("/payment"); });
	_root->ui<Button>("Panel_BottomFrame>Button_Close").onClick([this] { onHide(); });
}

void LayerShop::onExit() {
	// When the whole scene ends there is nothing left to refresh.
	const bool sceneGoesOn = parent() && parent()->running();
	LayerBase::onExit();
	if (!std::exchange(_bought, false) || !sceneGoesOn) return;
	if (_afterPurchase) return _afterPurchase();
	if (auto* lobby = findScreen<LayerUnlimit>()) lobby->updateUIShop();
}

void LayerShop::onShow(ShopType type) {
	if (type == ShopNone) return;
	_type = type;
	auto& goods = _root->ui<Button>("Panel_BottomFrame>Button_Gold");
	switch (type) {
		case ShopGold: goods.title(text(2020)); break;
		case ShopEnergy: goods.title(text(2022)); break;
		case ShopWebPages: break;
		case ShopDiamonds:
			goods.title(text(2021));
			_tabs.setSelect(&goods);
			return g->_mgrShop->getPayItemList();  // their answer fills the list
		default: return;
	}
	fillList();
}

// ---- the list

void LayerShop::fillList() {
	_list->clear();
	if (_type == ShopGold || _type == ShopEnergy)
		for (const InfoShop& row : g->_mgrShop->queryShopByType(_type)) addRow(row);
	if (_type == ShopDiamonds)
		for (const auto& [id, pack] : g->_mgrShop->getShopProp()) addPack(pack);
	slideIn(*_list, 0.05f);
}

Layout* LayerShop::newRow(int icon, const std::string& name, const char* shownPrice, const char* hiddenPrice) {
	auto* row = _root->ui<Layout>("Panel_Templates>Panel_Information").clone<Layout>();
	row->pos = {};
	row->ui<Image>("Panel_Icon_Gold>Image_Icon").load(g->_mgrIcon->findById(icon));
	row->ui<TextBox>("Panel_Value>Label_TaskName").set(name);
	row->ui<TextBox>("Panel_Value>Label_TaskName_0").visible = false;
	row->ui<Layout>(shownPrice).touchEnabled = row->ui<Layout>(hiddenPrice).touchEnabled = false;
	row->ui<Layout>(shownPrice).visible = true;
	row->ui<Layout>(hiddenPrice).visible = false;
	_list->insert(row);
	return row;
}

void LayerShop::addRow(const InfoShop& info) {
	const bool isGold = info.shoptype == ShopGold;
	Layout* row =
	    newRow(isGold ? 100 : 9102, format(text(isGold ? 2025 : 28013), {info.num}), "Panel_Buy_1", "Panel_Buy_2");
	row->ui<TextBox>("Panel_Value>Label_PreferentialValue").visible = false;
	auto& before = row->ui<TextBox>("Panel_Value>Label_TaskName_0");
	before.visible = info.price_old != 0;
	before.set(format(text(11072), {info.price_old}));
	if (!before.visible) centreName(*row);
	row->ui<TextBox>("Panel_Buy_1>Label_Value").set(std::to_string(info.price));
	row->ui<Button>("Button_Buy").onClick([info] { buy(info); });
}

void LayerShop::addPack(const InfoQvItem& pack) {
	const DiamondCard* card = MgrShop::findCard(pack.id);
	Layout* row = newRow(101, card ? text(card->name) : format(text(2024), {pack.point}), "Panel_Buy_2", "Panel_Buy_1");
	auto& bonus = row->ui<TextBox>("Panel_Value>Label_PreferentialValue");
	bonus.visible = true;
	bonus.set(card ? text(card->explanation) : pack.free_point < 1 ? "" : format(text(18015), {pack.free_point}));
	if (!card && pack.free_point < 1) centreName(*row);
	row->ui<TextBox>("Panel_Buy_2>Label_Value").set(format("%0.2f", {pack.price}));
	row->ui<Button>("Button_Buy").onClick([this, id = pack.id] {
		if (_type == ShopDiamonds) g->_mgrShop->pay(id);
	});
	if (const char* badge = badgeOf(pack.flag)) {
		auto* note = _root->ui<Layout>(badge).clone<Layout>();
		note->pos = {};
		row->ui<Layout>("Panel_Icon_Gold>Panel_Footnote").add(note);
	}
}

// The shop closes as soon as no more than four rows are still on their way.
void LayerShop::onHide() {
	constexpr int stragglers = 4;
	if (!closing()) closeAfter(slideOutFromBelow(*_list, stragglers));
}
