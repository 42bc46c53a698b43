#include "hangar/LayerAssemblyBackPack.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <tuple>

#include "app/Global.h"
#include "app/utils/uiText.h"
#include "content/MgrString.h"
#include "hangar/LayerAssemblyAdvanced.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerEquipUpgrade.h"
#include "hangar/itemIcon.h"
#include "player/DataPlayer.h"

namespace {

constexpr struct {
	const char* button;
	const char* hint;
	EquipType slot;
} tabs[] = {{"Button_Fighter", "Image_Hint_1", EquipFighter},
            {"Button_Armor", "Image_Hint_2", EquipArmor},
            {"Button_Turrets", "Image_Hint_3", EquipTurret},
            {"Button_Wingman", "Image_Hint_4", EquipWingman}};
constexpr int perPage = 10;

}  // namespace

bool FunOrderByAdvanceItem(const Item* a, const Item* b) {
	const auto rank = [](const Item& item) {
		return std::tuple(!g->_mgrItem->checkCanAdvance(&item), item.getAttr(AttrUsed) == 0, -item.getAttr(AttrQuality),
		                  -item.getAttackByDPSFloat(), item.id());
	};
	return rank(*a) < rank(*b);
}

void LayerAssemblyBackPack::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_EquitSelect.json");
	_pages = &_root->ui<::Pages>("PageView_Backpack");
	_pages->onTurned([this](::Pages* pages) { showPage(pages->current()); });
	_root->ui<Button>("Panel_Button>Button_Close").onClick([this] { doHide(); });
	_root->ui<Button>("Panel_PageViewButtons>Button_Left").onClick([this] { turn(-1); });
	_root->ui<Button>("Panel_PageViewButtons>Button_Right").onClick([this] { turn(1); });
	for (int i = 0; i < static_cast<int>(std::size(tabs)); ++i) {
		auto& button = _root->ui<Button>(tabs[i].button);
		_tabs.addToggleButton(&button);
		button.onClick([this, i] { chooseTab(i); });
		_root->ui<Widget>(tabs[i].hint).visible = false;
	}
	_tabs.setSelect(&_root->ui<Button>(tabs[_curSelType].button));
	visible = false;
}

void LayerAssemblyBackPack::doShow(Mode mode) {
	_mode = mode;
	visible = true;
	fillPages();
	if (mode == advance) setAdvanceHint();
}

void LayerAssemblyBackPack::chooseTab(int tab) {
	_tabs.setSelect(&_root->ui<Button>(tabs[tab].button));
	if (std::exchange(_curSelType, tab) != tab) fillPages();
}

ItemPages LayerAssemblyBackPack::listOf(EquipType slot) const {
	switch (_mode) {
		case upgrade: return g->_mgrItem->arrangeItemByUpGradeItem(ResEquip, slot, perPage, FunOrderByAdvanceItem);
		case advance: return g->_mgrItem->arrangeItemByAdvanceItem(ResEquip, slot, perPage, FunOrderByAdvanceItem);
		default: return {};
	}
}

// Where something can be advanced.
void LayerAssemblyBackPack::setAdvanceHint() {
	for (const auto& tab : tabs) {
		const ItemPages items = listOf(tab.slot);
		const bool some = !items.empty() && !items.begin()->second.empty() &&
		                  g->_mgrItem->checkCanAdvance(g->_mgrItem->queryItemByID(items.begin()->second.front()));
		_root->ui<Widget>(tab.hint).visible = some;
	}
}

// ---- pages

void LayerAssemblyBackPack::fillPages() {
	_items = listOf(tabs[_curSelType].slot);
	_pages->clear();
	for (std::size_t i = 0; i < _items.size(); ++i) {
		auto* list = _root->ui<List>("PageView_Backpack_0>ListView_Backpack").clone<List>();
		list->name = "LIST_VIEW";
		list->clear();
		_pages->insert(list);
	}
	for (const char* arrow : {"Button_Left", "Button_Right"})
		_root->ui<Layout>("Panel_PageViewButtons").ui<Button>(arrow).visible = _items.size() > 1;
	showPage(0);
}

void LayerAssemblyBackPack::turn(int step) {
	const int count = _pages->count();
	if (count < 2) return;
	_pages->scrollTo((_pages->current() + step + count) % count);
	showPage(_pages->current());
}

void LayerAssemblyBackPack::showPage(int index) {
	_root->ui<TextBox>("Label_PageNumber").set(format(text(2004), {index + 1, std::max(1, _pages->count())}));
	auto* list = dynamic_cast<List*>(_pages->page(index));
	if (!list || list->count() > 0) return;
	for (const int id : _items[index]) {
		const Item* item = g->_mgrItem->queryItemByID(id);
		if (!item) continue;
		auto* cell = _root->ui<Layout>("PageView_Backpack_0>Panel_Information_1").clone<Layout>();
		cell->userData = id;
		fillCell(*cell, *item);
		list->insert(cell);
	}
}

void LayerAssemblyBackPack::changeLock(const Item& item) { showLock(*_pages, item); }

// ---- rows

void LayerAssemblyBackPack::fillCell(Layout& cell, const Item& item) {
	const auto set = [&cell](const char* label, const std::string& value) { cell.ui<TextBox>(label).set(value); };
	auto& templates = _root->ui<Widget>("Panel_BottomFrame>Panel_Templates");
	const int id = item.id(), star = item.getItemType().star;
	setInLine(cell.ui<TextBox>("Label_EquipmentName"), item.getName());
	colourName(cell.ui<TextBox>("Label_EquipmentName"), star);
	set("Label_LVValue", item.getLvAndMaxLv());
	if (item.slot() == EquipArmor) set("Label_Attack", text(11063));
	set("Label_AttackValue", item.slot() == EquipArmor ? item.getHp() : item.getAttackByDPS());
	set("Label_ScoreMultiplierValue", item.getScoreMultiplier());
	const auto* equipment = dynamic_cast<const ItemEquip*>(&item);
	set("Label_SkillName", equipment ? equipment->getSkillName() : "");

	const auto group = item.getAttr(AttrUsed);
	set("Label_Num", std::to_string(group));
	cell.ui<Widget>("Label_Num").visible = cell.ui<Widget>("Image_Triangle").visible = group != 0;
	const bool chosen = id == _itemSelect;
	cell.ui<Widget>("Image_CheckBox").visible = !chosen;
	cell.ui<Widget>("Image_CheckBox1").visible = chosen;
	showStars(cell.ui<Widget>("Panel_Star"), templates.ui<Widget>("Image_Star"), star);
	auto& place = cell.ui<Image>("Image_Icon");
	if (Layout* icon = itemIcon(templates, item)) place.add(icon);
	conditionTips(cell, item);

	place.onClick([id] {
		const Item* item = g->_mgrItem->queryItemByID(id);
		auto* details = item ? openScreen<LayerAssemblyMessage>() : nullptr;
		if (details) details->show(*item, true, true);
	});
	cell.ui<Widget>("Panel_Value").onClick([this, id, &cell] {
		cell.ui<Widget>("Image_CheckBox").visible = false;
		cell.ui<Widget>("Image_CheckBox1").visible = true;
		choose(id);
	});
}

// What it still needs for the next tier, if that is what the player has come for.
void LayerAssemblyBackPack::conditionTips(Layout& cell, const Item& item) const {
	for (const char* mark :
	     {"Label_BeAdvanced", "Label_RankDeficiency", "Label_MaterialDeficiency", "Label_GoldDeficiency"})
		cell.ui<Widget>(mark).visible = false;
	cell.ui<Widget>("Label_Equipped").visible = item.getAttr(AttrUsed) != 0;
	const InfoItemAddvance* next = g->_mgrItem->queryItemAdvanceRequireById(item.getItemType().id);
	if (_mode != advance || !next) return;
	const bool rich = g->_dataPlayer->getDataResource().gold >= next->cost_money;
	const bool risen = item.getAttr(AttrLevel) >= item.getItemType().lev_limit;
	cell.ui<Widget>(!rich                                             ? "Label_GoldDeficiency"
	                : !g->_mgrItem->hasMaterialsFor(*next, item.id()) ? "Label_MaterialDeficiency"
	                : risen                                           ? "Label_BeAdvanced"
	                                                                  : "Label_RankDeficiency")
	    .visible = true;
}

void LayerAssemblyBackPack::choose(int id) {
	if (_mode == upgrade) {
		if (auto* screen = findScreen<LayerEquipUpgrade>()) screen->fillPanelEquipInfo(id);
	} else if (auto* screen = findScreen<LayerAssemblyAdvanced>()) {
		screen->setItemData(id);
	}
	select(id);
	after(0.05f, [this] { doHide(); });
}
