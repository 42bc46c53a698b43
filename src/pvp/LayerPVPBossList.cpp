#include "pvp/LayerPVPBossList.h"

#include <algorithm>
#include <tuple>
#include <vector>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/DLColorUtil.h"
#include "app/utils/uiText.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "hangar/itemIcon.h"
#include "player/MgrItem.h"
#include "pvp/LayerPVPBossInfo.h"
#include "pvp/MgrBossBuild.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/MgrPVPBossView.h"

namespace {

constexpr int stars = 5, chipsOfPage = 10, touchSound = 3001;

const std::string& text(int id) { return g->_mgrString->findById(id); }

// Where he stands guard.
std::string placeOf(int bossId) {
	constexpr int nowhere = 27009, stationed = 27010;
	const DataBossBuild* planet = g->_mgrBossBuild->getBossBuildByBossId(bossId);
	if (!planet) return text(nowhere);
	const BaseAmount* row = g->_mgrBossBuild->getBaseAmountDataByBuildID(planet->id);
	return format(text(stationed), {row ? text(row->name) : std::to_string(planet->id)});
}

void closeList() { MgrPVPBossView::getInstance()->popView(LayerPVPBossList::ID); }

}  // namespace

void LayerPVPBossList::onEnter() {
	LayerBase::onEnter();
	visible = false;
	_root = addLayout("UI_PlanetBossList.json");
	_list = &_root->ui<List>("ListView_Root");
	_pages = &_root->ui<Pages>("PageView_Root");
	_pages->onTurned([this](Pages*) { showPageNumber(); });
	_root->ui<Button>("Button_0").onClick([this] {
		if (_tab != bosses) switchPage(bosses);
	});
	_root->ui<Button>("Button_1").onClick([this] {
		if (_tab != chips) switchPage(chips);
	});
	_root->ui<Button>("Button_Left").onClick([this] { turn(-1); });
	_root->ui<Button>("Button_Right").onClick([this] { turn(1); });
	_root->ui<Button>("Button_Close").onClick(closeList);
	switchPage(bosses);
}

void LayerPVPBossList::switchPage(Tab tab) {
	_tab = tab;
	if (tab == chips) renderChipList();
	_list->visible = tab == bosses;
	_pages->visible = tab == chips;
	_root->ui<Button>("Button_0").look(tab == bosses ? Button::highlighted : Button::normal);
	_root->ui<Button>("Button_1").look(tab == chips ? Button::highlighted : Button::normal);
	for (const char* arrow : {"Button_Left", "Button_Right"})
		_root->ui<Button>(arrow).visible = tab == chips && _pages->count() > 0;
	_root->ui<TextBox>("Label_NoChips").visible = tab == chips && _pages->count() == 0;
	showPageNumber();
}

void LayerPVPBossList::showPageNumber() {
	const bool turns = _tab == chips && _pages->count() > 0;
	_root->ui<TextBox>("Label_PageNumber")
	    .set(turns ? format("%d/%d", {_pages->current() + 1, _pages->count()}) : "1/1");
}

// ---- bosses

void LayerPVPBossList::renderBossList() {
	visible = true;
	_list->clear();
	std::vector<const DataPVPBoss*> owned;
	for (const DataPVPBoss& boss : g->_mgrPVPBoss->bosses()) owned.push_back(&boss);
	std::ranges::sort(owned, {}, [](const DataPVPBoss* boss) {
		return std::tuple(-(boss->info->might + boss->boss.level * boss->info->mightGrowth), boss->info->id);
	});
	for (const DataPVPBoss* boss : owned) addOwned(*boss);

	std::vector<int> missing = g->_mgrPVPBoss->getUnAvailableBossTypeList();
	std::ranges::sort(missing);
	if (!missing.empty()) _list->insert(_root->ui<Layout>("Panel_Separator").clone());
	for (const int type : missing) {
		const int id = type * 1000 + 1;
		const DataPVPBoss* boss = g->_mgrPVPBoss->getPVPBossData(id, false);
		boss ? addMissing(*boss->info) : log("WARINNING!No boss data found of id[%d]", id);
	}
}

// What both kinds of rows show.
void LayerPVPBossList::showBoss(Layout& row, const InfoPVPBoss& boss) {
	const int grade = boss.id % 10;
	row.pos = {};
	for (int i = 1; i <= stars; ++i) row.ui<Image>(format("Panel_Star>Image_Star_%d", {i})).visible = i <= grade;
	row.ui<TextBox>("Label_Name").set(text(boss.name));
	if (Layout* icon = itemFrame(_root->ui<Widget>("Panel_Templates_0"), grade - 1, boss.icon))
		row.ui<Layout>("Panel_BossIconBase").add(icon);
}

void LayerPVPBossList::addOwned(const DataPVPBoss& boss) {
	auto* row = _root->ui<Layout>("Panel_List_Unit").clone<Layout>();
	showBoss(*row, *boss.info);
	row->ui<Image>("Image_Panel_HL").visible = false;
	colourName(row->ui<TextBox>("Label_Name"), boss.info->id % 10 - 1);
	row->ui<TextBox>("Label_LVValue").set(format("%d/%d", {int(boss.boss.level), boss.info->levelCap()}));
	const InfoPVPBossUpgrade* level = g->_mgrPVPBoss->getBossUpgrade(boss.boss.level);
	row->ui<TextBox>("Label_AttackValue").set(format("%0.0f/h", {level ? level->production * 3600.0 : 0}));
	auto& might = row->ui<TextBox>("Label_MightValue");
	might.set(std::to_string(g->_mgrPVPBoss->getMightByDataPVPBoss(&boss)));
	showMet(might, boss.boss.damage < 1);
	row->ui<TextBox>("Label_BaseName").set(placeOf(boss.boss.id));
	row->ui<TextBox>("Label_Hint").set("");
	row->onTouch([this, row, id = int(boss.boss.id)](Object*, TouchEventType type) { touchOwned(*row, id, type); });
	_list->insert(row);
}

void LayerPVPBossList::addMissing(const InfoPVPBoss& boss) {
	auto* row = _root->ui<Layout>("Panel_List_Unit_UnBoss").clone<Layout>();
	showBoss(*row, boss);
	auto& hint = row->ui<TextBox>("Label_Desc");
	hint.set(text(boss.hint));
	colourText(hint, DLColorUtil::RED);
	row->onClick([hint = boss.hint] {
		g->_mgrSound->playEffect(touchSound);
		LayerTip::OpenDialog(hint);
	});
	_list->insert(row);
}

void LayerPVPBossList::touchOwned(Layout& row, int id, TouchEventType type) {
	row.ui<Image>("Image_Panel_HL").visible = type == TouchEventType::began || type == TouchEventType::moved;
	if (type != TouchEventType::ended) return;
	g->_mgrSound->playEffect(touchSound);
	if (auto* info = findScreen<LayerPVPBossInfo>()) info->renderCurrentBossById(id);
	closeList();
}

// ---- chips

void LayerPVPBossList::renderChipList() {
	visible = true;
	_pages->clear();
	List* page = nullptr;
	int number = 0;
	for (const ChipInfo& chip : g->_mgrPVPBoss->chips()) {
		if (number++ % chipsOfPage == 0) {
			page = List::create(_pages->size());
			page->spacing = _list->spacing;
			_pages->insert(page);
		}
		addChip(*page, static_cast<int>(chip.id), static_cast<int>(chip.count));
	}
	_pages->jumpTo(0);
}

void LayerPVPBossList::addChip(List& page, int id, int count) {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(id);
	if (!type) return;
	auto* row = _root->ui<Layout>("Panel_List_Unit_BossChip").clone<Layout>();
	row->pos = {};
	row->ui<TextBox>("Label_Name").set(text(type->name));
	row->ui<TextBox>("Label_Desc").set(text(type->dis));
	row->ui<TextBox>("Label_Num").set(count < 1 ? "" : format("x%d", {count}));
	if (Layout* icon = itemFrame(_root->ui<Widget>("Panel_Templates_0"), type->star, type->icon))
		row->ui<Layout>("Panel_BossIconBase").add(icon, 100);
	page.insert(row);
}

void LayerPVPBossList::turn(int step) {
	if (const int page = _pages->current() + step; page >= 0 && page < _pages->count()) _pages->scrollTo(page);
}
