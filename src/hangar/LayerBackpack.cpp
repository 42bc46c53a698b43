#include "hangar/LayerBackpack.h"

#include <algorithm>
#include <iterator>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerMaterialInfo.h"
#include "hangar/backpackRows.h"
#include "hangar/itemIcon.h"
#include "net/MessageNotice.h"
#include "net/messages/ItemRecords.h"
#include "player/DataPlayer.h"
#include "pvp/LayerPVPBossAdvComps.h"
#include "pvp/MgrPVPBoss.h"

namespace {

constexpr int perPage = 10, mostAtOnce = 30, precious = 2;
constexpr int iconZ = 100, touchSound = 3001;

// What each slot of the hangar takes, and how the tab is then called.
constexpr struct {
	EquipType type;
	int title;
} slots[] = {{EquipFighter, 2011}, {EquipArmor, 2012}, {EquipTurret, 2013}, {EquipWingman, 2014}};

constexpr struct RowKind {
	const char* like;
	void (*fill)(Widget& row, const Item&);
} toEquip{"PageView_Backpack_1>ListView_Backpack", fillEquipmentRow},
    toSell{"PageView_Backpack_2>ListView_Backpack", fillSaleRow},
    resource{"PageView_Backpack_3>ListView_Backpack", fillResourceRow};
constexpr char chipRows[] = "PageView_Backpack_4>ListView_Backpack";

void set(Widget& panel, const char* label, const std::string& text) { panel.ui<TextBox>(label).set(text); }

// Chips of bosses are no items: they go by their types.
ItemPages chipPages() {
	ItemPages pages;
	int number = 0;
	for (const ChipInfo& chip : g->_mgrPVPBoss->chips()) pages[number++ / perPage].push_back(static_cast<int>(chip.id));
	return pages;
}

}  // namespace

void LayerBackpack::onEnter() {
	LayerBase::onEnter();
	visible = false;
	_root = addLayout("UI_Backpack.json");
	_pages = &_root->ui<Pages>("PageView_Backpack");
	_pages->onTurned([this](Pages*) { turned(); });

	const auto click = [this](const char* button, std::function<void()> does) {
		_root->ui<Widget>(button).onClick(std::move(does));
	};
	click("Button_Close", [this] { closeScreen(id()); });
	for (const char* left : {"Button_Left", "Panel_Button_Left"}) click(left, [this] { turn(-1); });
	for (const char* right : {"Button_Right", "Panel_Button_Right"}) click(right, [this] { turn(1); });
	for (const auto& [tab, view] : {std::pair{"Button_Pagination_Equipment", equipment},
	                                {"Button_Pagination_Resources", resources},
	                                {"Button_Parts", parts},
	                                {"Button_Piece", pieces}})
		click(tab, [this, view = view] {
			if (_view != view) show(view);
		});
	click("Button_Sale", [this] { onButtonSale(); });
	click("Button_Cancel", [this] { tickPage(); });

	notice::observe(this, "N_UseEquip", [this](Object* payload) {
		if (_equips && recordOf<MSG_RESP_USE_EQUIP>(payload)) closeScreen(id());
	});
}

void LayerBackpack::onExit() {
	notice::forget(this);
	LayerBase::onExit();
}

void LayerBackpack::initEnter() {
	if (_slot < 1 || _slot > std::ssize(slots)) _slot = 0;
	for (const char* tab : {"Button_Pagination_Resources", "Button_Parts", "Button_Piece"})
		_root->ui<Button>(tab).visible = !_slot;
	if (_slot) _root->ui<Button>("Button_Pagination_Equipment").title(text(slots[_slot - 1].title));
	show(equipment);
	visible = true;
}

// ---- pages

ItemPages LayerBackpack::itemsToShow() const {
	const MgrItem& items = *g->_mgrItem;
	if (_view == parts) return items.arrangeItemByType(ResMaterial, perPage);
	if (_view == resources) return items.arrangeItemByType({ResExp, ResOtherMaterial}, perPage);
	if (_view == pieces) return chipPages();
	if (!_slot) return items.arrangeItemByType(ResEquip, perPage);
	return items.arrangeItemByTypeandEquip(ResEquip, slots[_slot - 1].type, perPage);
}

void LayerBackpack::show(TypeButtonState view) {
	_view = view;
	_ticked.clear();
	_items = itemsToShow();
	_pages->clear();
	if (view == parts) {
		if (!_items.empty()) fillPartsGrid(*addPage("ListView_Backpack_0"));
	} else {
		for (std::size_t i = 0; i < _items.size(); ++i) addPage(toEquip.like)->clear();
	}
	_pages->jumpTo(0);
	if (List* first = page()) first->name = "LIST_VIEW";
	turned();
	showTabs();
	showValues();
}

List* LayerBackpack::addPage(const char* like) {
	auto* page = _root->ui<List>(like).clone<List>();
	page->visible = true;
	_pages->insert(page);
	return page;
}

void LayerBackpack::showTabs() {
	const auto light = [this](const char* tab, bool on) {
		_root->ui<Button>(tab).look(on ? Button::highlighted : Button::normal);
	};
	light("Button_Pagination_Equipment", _view == equipment || _view == equipmentSale);
	light("Button_Pagination_Resources", _view == resources || _view == resourcesSale);
	light("Button_Parts", _view == parts);
	light("Button_Piece", _view == pieces);
	_root->ui<Button>("Button_Sale").visible = _view != parts && _view != pieces;
	_root->ui<Button>("Button_Cancel").visible = selling();
	_root->ui<Button>("Button_Left").visible = _root->ui<Button>("Button_Right").visible = _pages->count() > 1;
}

// The room that is left, or what is ticked and its price.
void LayerBackpack::showValues() {
	const int panel = _view == equipment ? 1 : _view == equipmentSale ? 2 : 3;
	for (int i = 1; i <= 3; ++i) _root->ui<Layout>(format("Panel_Value_%d", {i})).visible = i == panel;
	auto& values = _root->ui<Layout>(format("Panel_Value_%d", {panel}));

	const std::string room =
	    format("%u/%u", {g->_mgrItem->getTotoalItemAmount(), g->_dataPlayer->getBackPackMaxByShort()});
	long long price = 0;
	for (const int id : _ticked)
		if (const Item* item = g->_mgrItem->queryItemByID(id)) price += item->getAttr(AttrPrice);
	const std::string count = std::to_string(_ticked.size()), sum = std::to_string(price);

	if (_view == equipment) return set(values, "Label_Value", room);
	if (_view == equipmentSale) {
		set(values, "Label_SelectedValue", count);
		return set(values, "Label_TotalSaleValue", sum);
	}
	set(values, "Label_Value", room);
	set(values, "Label_ChoosedValue", count);
	set(values, "Label_SellValue", sum);
	for (const char* label : {"Label_Capacity", "Label_Value"}) values.ui<TextBox>(label).visible = !selling();
	for (const char* label : {"Label_Choosed", "Label_ChoosedValue", "Label_Sell", "Label_SellValue"})
		values.ui<TextBox>(label).visible = selling();
}

// From the last page on to the first, and back.
void LayerBackpack::turn(int step) {
	const int count = _pages->count();
	if (count < 2) return;
	_pages->scrollTo((_pages->current() + step + count) % count);
	turned();
}

void LayerBackpack::turned() {
	fillPage();
	const bool empty = _pages->count() == 0;
	_root->ui<TextBox>("Label_Empty").visible = empty;
	set(*_root, "Label_PageNumber", empty ? "" : format("%d/%d", {_pages->current() + 1, _pages->count()}));
	offerPage(true);
}

List* LayerBackpack::page() const { return dynamic_cast<List*>(_pages->page(_pages->current())); }

// When it is seen for the first time.
void LayerBackpack::fillPage() {
	List* list = page();
	if (!list || list->count() > 0) return;
	if (_view == pieces) return fillChips(*list, *_root->ui<List>(chipRows).item(0));
	const RowKind& kind = _view == equipment ? toEquip : _view == equipmentSale ? toSell : resource;
	const Widget* row = _root->ui<List>(kind.like).item(0);
	for (const int id : _items[_pages->current()]) {
		const Item* item = g->_mgrItem->queryItemByID(id);
		auto* copy = item && row ? row->clone<Layout>() : nullptr;
		if (!copy) continue;
		copy->userData = id;
		kind.fill(*copy, *item);
		addIcon(*copy, *item);
		if (_view == equipment)
			copy->ui<Button>("Button_Equip").onClick([this, id] { equip(id); });
		else
			offerTick(*copy);
		list->insert(copy);
	}
}

void LayerBackpack::fillChips(List& list, const Widget& like) {
	for (const int id : _items[_pages->current()]) {
		const InfoItem* type = g->_mgrItem->queryItemTypeById(id);
		const ChipInfo* chip = g->_mgrPVPBoss->getChipById(id);
		if (!type || !chip) continue;
		auto* row = like.clone<Layout>();
		set(*row, "Label_EquipmentName", text(type->name));
		colourName(row->ui<TextBox>("Label_EquipmentName"), type->star);
		set(*row, "Label_Explain", text(type->dis));
		set(*row, "Label_Num", format("x%d", {int(chip->count)}));
		if (Layout* icon = itemIcon(_root->ui<Widget>("Panel_BottomFrame>Panel_Templates"), *type)) {
			icon->pos = row->ui<Image>("Image_Icon").pos;
			row->add(icon, iconZ);
		}
		row->onClick([type] {
			g->_mgrSound->playEffect(touchSound);
			if (auto* source = openScreen<LayerPVPBossAdvComps>()) source->renderChip(*type);
		});
		list.insert(row);
	}
}

void LayerBackpack::addIcon(Layout& row, const Item& item) {
	auto& templates = _root->ui<Widget>("Panel_BottomFrame>Panel_Templates");
	Layout* icon = itemIcon(templates, item);
	if (!icon) return;
	icon->pos = row.ui<Image>("Image_Icon").pos;
	icon->touchEnabled = true;
	icon->onClick([id = item.id()] { tellAbout(id); });
	row.add(icon, iconZ);
	showStars(row.ui<Widget>("Panel_Star"), templates.ui<Image>("Image_Star"), item.getItemType().star);
}

void LayerBackpack::tellAbout(int itemId) {
	g->_mgrSound->playEffect(touchSound);
	const Item* item = g->_mgrItem->queryItemByID(itemId);
	if (!item) return;
	if (item->getAttr(AttrResType) != ResEquip) return LayerMaterialInfo::Show(item->getItemType(), true);
	if (auto* details = openScreen<LayerAssemblyMessage>()) details->show(*item, true, true);
}

void LayerBackpack::equip(int itemId) {
	auto& groups = g->_dataPlayer->getFighterPlaneForceManager();
	groups.ReqClear(true);
	groups.ReqUseEquip(itemId);
	_equips = true;
}

void LayerBackpack::changeEquipLockStatue(const Item& item) { showLock(*_pages, item); }

void LayerBackpack::refresh() {
	if (_view != nothing) show(_view == resourcesSale ? resources : _view);
}

// ---- selling

void LayerBackpack::onButtonSale() {
	if (_view == equipment) return show(equipmentSale);
	if (_view == resources) return sellResources(true);
	if (_ticked.empty()) return onButtonCancel();
	const bool asksFirst = std::any_of(_ticked.begin(), _ticked.end(), [](int id) {
		const Item* item = g->_mgrItem->queryItemByID(id);
		return item && item->getAttr(AttrStar) >= precious;
	});
	if (!asksFirst) return sendMsgSaleChoiceItem();
	const auto later = [](void (LayerBackpack::*does)()) {
		return [does] {
			if (auto* backpack = findScreen<LayerBackpack>()) (backpack->*does)();
		};
	};
	LayerTip::OpenConfirmDialog(text(22018), later(&LayerBackpack::sendMsgSaleChoiceItem),
	                            later(&LayerBackpack::onButtonCancel));
}

void LayerBackpack::onButtonCancel() {
	if (_view == equipmentSale) show(equipment);
	if (_view == resourcesSale) sellResources(false);
}

void LayerBackpack::sendMsgSaleChoiceItem() {
	std::vector<int> ids;
	for (const auto& [page, items] : _items)
		std::copy_if(items.begin(), items.end(), std::back_inserter(ids),
		             [this](int id) { return _ticked.contains(id); });
	g->_mgrItem->askToSell(ids);
}

void LayerBackpack::msg_Resp_UseProp(int sold) {
	if (sold && _view != equipmentSale) return refresh();  // the player has gone on
	if (_view != equipmentSale) return;
	show(sold ? equipment : equipmentSale);
	_root->ui<Button>("Button_Cancel").visible = false;
}

// The pages stay as they are, and only get their boxes.
void LayerBackpack::sellResources(bool on) {
	_view = on ? resourcesSale : resources;
	_ticked.clear();
	for (int i = 0; i < _pages->count(); ++i) {
		auto* list = dynamic_cast<List*>(_pages->page(i));
		for (int row = 0; list && row < list->count(); ++row) {
			auto& box = list->item(row)->ui<TickBox>("CheckBox_Backpack");
			box.visible = on;
			box.selected = false;
		}
	}
	offerPage(true);
	showTabs();
	showValues();
}

void LayerBackpack::offerTick(Layout& row) {
	auto& box = row.ui<TickBox>("CheckBox_Backpack");
	if (_view == resources) box.visible = false;
	box.onChange([this, &row](TickBox* box, int) { tick(row, box->selected); });
	row.ui<Widget>("Panel_Value").onClick([this, &row, &box] {
		if (box.visible) tick(row, !box.selected);
	});
}

void LayerBackpack::tick(Layout& row, bool on) {
	const int item = static_cast<int>(row.userData);
	const bool full = on && _ticked.size() >= mostAtOnce;
	if (full) LayerTip::OpenDialog(1021);
	row.ui<TickBox>("CheckBox_Backpack").selected = on && !full;
	if (!on) _ticked.erase(item);
	if (on && !full) _ticked.insert(item);
	showValues();
}

void LayerBackpack::tickPage() {
	const List* list = selling() ? page() : nullptr;  // it may end while the button is touched
	if (!list) return;
	const bool on = _ticksPage;
	offerPage(!on);
	for (int i = 0; i < list->count(); ++i) {
		auto* row = dynamic_cast<Layout*>(list->item(i));
		const auto& box = row->ui<TickBox>("CheckBox_Backpack");
		if (box.visible && box.selected != on) tick(*row, on);
	}
}

void LayerBackpack::offerPage(bool toTick) {
	_ticksPage = toTick;
	_root->ui<Button>("Button_Cancel").title(text(toTick ? 28105 : 11049));
}
