#include "hangar/LayerAssemblyEquipUpgrade.h"

#include <algorithm>
#include <tuple>
#include <utility>

#include "app/Global.h"
#include "app/utils/uiText.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "events/shop/MgrVip.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerEquipUpgrade.h"
#include "hangar/LayerMaterialInfo.h"
#include "hangar/itemIcon.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

constexpr int most = 5, perPage = 10;
constexpr int goldOfPoint = 1021;  // a constant
constexpr float aside = 1000;      // from where the rows come

const Item* itemOf(int id) { return g->_mgrItem->queryItemByID(id); }
bool isFood(const Item& item) { return item.getAttr(AttrResType) == ResExp; }
bool mayGo(const Item& item) { return item.getAttr(AttrUsed) == 0 && item.getAttr(AttrLock) == 0; }
bool goesBefore(int a, int b) { return struct_cmp_by_type(itemOf(a), itemOf(b)); }

}  // namespace

bool struct_cmp_by_type(const Item* a, const Item* b) {
	if (a->getAttr(AttrResType) != b->getAttr(AttrResType)) return a->getAttr(AttrResType) > b->getAttr(AttrResType);
	if (isFood(*a)) return a->getExpReturnInt() > b->getExpReturnInt();
	const auto rank = [](const Item& item) {
		return std::tuple(item.getItemType().star, item.getItemLevelExp(), item.slot(), item.getItemType().id);
	};
	return rank(*a) > rank(*b);
}

// ---- coming and going

void LayerAssemblyEquipUpgrade::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_EquitSelect_2.json");
	_pages = &_root->ui<Pages>("PageView_Backpack");
	_pages->onTurned([this](Pages* pages) {
		log("LayerAssemblyEquipUpgrade::pageViewEvent:%d", pages->current());
		if (pages->current() != _page) showPage(pages->current(), true);
	});
	_root->ui<Button>("Panel_Button>Button_Close").onClick([this] { leave(); });
	_root->ui<Button>("Panel_Button>Button_Cancel").onClick([this] { leave(); });
	_root->ui<Button>("Panel_Button>Button_Sale").onClick([this] { confirm(); });
	_root->ui<Button>("Panel_Button>Button_Cancel_0").onClick([this] { chooseAutomatically(); });
	_root->ui<Button>("Panel_PageViewButtons>Button_Left").onClick([this] { turn(-1); });
	_root->ui<Button>("Panel_PageViewButtons>Button_Right").onClick([this] { turn(1); });
}

void LayerAssemblyEquipUpgrade::initEnter(int equipmentId, std::vector<int> candidates, std::vector<int> ticked) {
	_equipment = equipmentId;
	_candidates = std::move(candidates);
	std::ranges::stable_sort(_candidates, goesBefore);
	_ticked = std::move(ticked);
	std::erase_if(_ticked, [this](int id) { return std::ranges::find(_candidates, id) == _candidates.end(); });
	_pages->clear();
	makePages();
	showPage(0, true);
}

// The rows of the page slide out, and the screen goes with them.
void LayerAssemblyEquipUpgrade::leave() {
	const List* rows = page(_page);
	const int count = rows ? rows->count() : 0;
	for (int i = 0; i < count; ++i)
		rows->item(count - 1 - i)->run(act::moveBy(0.05f * static_cast<float>(i + 1), {aside, 0}));
	constexpr int seen = 8;  // the rest still moves then
	addShield(9999);
	after(0.05f * static_cast<float>(std::min(count, seen)), [this] { closeNextTime(); });
}

// ---- pages

int LayerAssemblyEquipUpgrade::pageCount() const {
	return (static_cast<int>(_candidates.size()) + perPage - 1) / perPage;
}

void LayerAssemblyEquipUpgrade::makePages() {
	while (_pages->count() > pageCount()) _pages->eraseLast();
	while (_pages->count() < pageCount()) _pages->insert(_root->ui<List>("ListView_Backpack_1").clone());
}

List* LayerAssemblyEquipUpgrade::page(int index) const { return dynamic_cast<List*>(_pages->page(index)); }

void LayerAssemblyEquipUpgrade::turn(int step) {
	if (pageCount() < 2) return;
	const int next = (_page + step + pageCount()) % pageCount();
	_pages->jumpTo(next);
	showPage(next, true);
}

void LayerAssemblyEquipUpgrade::showPage(int index, bool slides) {
	if (List* old = page(_page)) old->clear();
	_page = index;
	_root->ui<TextBox>("Label_PageNumber").set(format("%d/%d", {index + 1, std::max(1, pageCount())}));
	List* rows = page(index);
	if (!rows) return showState();
	rows->clear();
	for (int i = index * perPage; i < std::min<int>(_candidates.size(), (index + 1) * perPage); ++i) {
		const Item* item = itemOf(_candidates[i]);
		if (!item) continue;
		auto* cell = _root->ui<Layout>("Panel_Information_1").clone<Layout>();
		cell->tag = item->id();
		fillCell(*cell, *item);
		rows->insert(cell);
	}
	showState();
	if (!slides) return;
	rows->refresh();
	for (int i = 0; i < rows->count(); ++i) {
		Widget* row = rows->item(i);
		row->pos.x += aside;
		row->run(act::moveBy(0.05f * static_cast<float>(i + 1), {-aside, 0}));
	}
}

void LayerAssemblyEquipUpgrade::refreshAssemblyList(int itemId) {
	const auto isGone = [](int id) { return !itemOf(id); };  // has left the backpack since
	std::erase_if(_candidates, isGone);
	std::erase_if(_ticked, isGone);
	std::erase(_candidates, itemId);
	const Item* item = itemOf(itemId);
	if (item && itemId != _equipment && mayGo(*item))
		_candidates.insert(std::ranges::upper_bound(_candidates, itemId, goesBefore), itemId);
	else
		std::erase(_ticked, itemId);
	if (_candidates.empty()) return closeNextTime();
	makePages();
	const int shown = std::min(_page, pageCount() - 1);
	_pages->jumpTo(shown);
	showPage(shown, shown == _page);
}

// ---- rows

void LayerAssemblyEquipUpgrade::fillCell(Layout& cell, const Item& item) {
	auto& templates = _root->ui<Widget>("Panel_BottomFrame>Panel_Templates");
	const InfoItem& type = item.getItemType();
	auto& name = cell.ui<TextBox>("Label_EquipmentName");
	setInLine(name, item.getName());
	colourName(name, type.star);
	const int worth = isFood(item) ? item.getExpReturnInt() : item.getItemLevelTotalExp();
	cell.ui<TextBox>("Label_EXPValue").set(std::to_string(g->_mgrVip->CalcEffect(worth, EffectExperience)));
	const auto group = item.getAttr(AttrUsed);
	cell.ui<TextBox>("Label_Num").set(std::to_string(group));
	cell.ui<Widget>("Label_Num").visible = cell.ui<Widget>("Image_Triangle").visible = group != 0;
	cell.ui<Widget>("Label_Equipped").visible = !mayGo(item);
	if (Layout* icon = itemIcon(templates, item)) cell.ui<Layout>("Panel_Icon").add(icon);
	showStars(cell.ui<Widget>("Panel_Star"), templates.ui<Widget>("Image_Star"), type.star);
	fillValues(cell, item);
	cell.ui<Widget>("Panel_Click").onClick([this, id = item.id()] { toggle(id); });
	cell.ui<Widget>("Panel_Icon_Click").onClick([id = item.id()] { tellAbout(id); });
}

void LayerAssemblyEquipUpgrade::fillValues(Layout& cell, const Item& item) {
	auto& values = cell.ui<Layout>("Panel_Value");
	values.visible = !isFood(item);
	if (isFood(item)) return;
	const bool armour = item.slot() == EquipArmor;
	values.ui<TextBox>("Label_LVValue").set(std::to_string(item.getAttr(AttrLevel)));
	if (armour) values.ui<TextBox>("Label_Attack").set(text(11063));
	values.ui<TextBox>("Label_AttackValue").set(armour ? item.getHp() : item.getAttackByDPS());
	const auto* equipment = dynamic_cast<const ItemEquip*>(&item);
	values.ui<TextBox>("Label_SkillName").set(equipment ? equipment->getSkillName() : "");
	values.ui<TextBox>("Label_ScoreMultiplierValue").set(item.getScoreMultiplier());
}

void LayerAssemblyEquipUpgrade::tellAbout(int id) {
	const Item* item = itemOf(id);
	if (!item) return;
	if (isFood(*item)) return LayerMaterialInfo::Show(item->getItemType(), true);
	if (auto* details = openScreen<LayerAssemblyMessage>()) details->show(*item, true, true);
}

// ---- the choice

bool LayerAssemblyEquipUpgrade::isTicked(int id) const { return std::ranges::find(_ticked, id) != _ticked.end(); }

void LayerAssemblyEquipUpgrade::toggle(int id) {
	const Item* item = itemOf(id);
	if (!item || !mayGo(*item)) return;
	if (isTicked(id))
		std::erase(_ticked, id);
	else if (_ticked.size() < most)
		_ticked.push_back(id);
	showState();
}

void LayerAssemblyEquipUpgrade::showState() {
	const List* rows = page(_page);
	for (int i = 0; rows && i < rows->count(); ++i) {
		Widget& cell = *rows->item(i);
		const Item* item = itemOf(cell.tag);
		const bool ticked = isTicked(cell.tag);
		cell.ui<Widget>("Image_CheckBox1").visible = ticked;
		cell.ui<Widget>("Image_CheckBox").visible = item && mayGo(*item) && !ticked && _ticked.size() < most;
	}
	const bool food = std::ranges::any_of(_candidates, [](int id) { return itemOf(id) && isFood(*itemOf(id)); });
	_root->ui<Widget>("Panel_Button>Button_Cancel_0").visible = _ticked.empty() && food;
	_root->ui<Layout>("Panel_Summary>Panel_Value").visible = !_ticked.empty() || !food;
	showSums();
}

void LayerAssemblyEquipUpgrade::showSums() {
	const Item* equipment = itemOf(_equipment);
	const int need = equipment ? equipment->getFullLevelNeedExpReturnInt(equipment->getExpReturnInt()) : 0;
	int sum = 0;
	for (const int id : _ticked) sum += itemOf(id) ? itemOf(id)->getItemLevelTotalExp() : 0;
	const int cost = static_cast<int>(static_cast<float>(std::min(need, sum)) * g->_mgrConst->real(goldOfPoint, 0));
	const int gain = g->_mgrVip->CalcEffect(sum, EffectExperience);
	const auto show = [this](const char* label, int value, bool fine) {
		auto& box = _root->ui<TextBox>(label);
		box.set(std::to_string(value));
		showMet(box, fine);
	};
	show("Label_NeedGoldValue", cost, g->_dataPlayer->getDataResource().gold >= cost);
	show("Panel_Summary>Label_EXPValue", gain, gain <= need);
	_root->ui<TextBox>("Label_EXPGaff").set("/");
	_root->ui<TextBox>("Label_TotalEXPValue").set(std::to_string(need));
}

// Takes experience materials until the last level is paid for. One that goes beyond it only stays out when nothing smaller
// is left, either.
void LayerAssemblyEquipUpgrade::chooseAutomatically() {
	const Item* equipment = itemOf(_equipment);
	if (!equipment || _candidates.empty()) return;
	const int need = equipment->getFullLevelNeedExpReturnInt(equipment->getExpReturnInt());
	std::vector<const Item*> food;
	for (const int id : _candidates)
		if (const Item* item = itemOf(id); item && isFood(*item) && mayGo(*item)) food.push_back(item);
	int sum = 0;
	for (std::size_t i = 0; need > 0 && i < food.size() && _ticked.size() < most; ++i) {
		const auto fits = [&](const Item* other) { return other != food[i] && sum + other->getItemLevelExp() <= need; };
		const bool tooMuch = sum + food[i]->getItemLevelExp() > need;
		if (tooMuch && !_ticked.empty() && std::none_of(food.begin() + i, food.end(), fits)) break;
		_ticked.push_back(food[i]->id());
		sum += food[i]->getItemLevelExp();
	}
	confirm();
}

void LayerAssemblyEquipUpgrade::confirm() {
	if (auto* upgrade = findScreen<LayerEquipUpgrade>()) upgrade->fillMaterialList(_ticked);
	leave();
}
