#include "hangar/LayerAtlas.h"

#include <algorithm>
#include <iterator>

#include "app/Global.h"
#include "content/MgrString.h"
#include "hangar/LayerAtlasDetail.h"
#include "hangar/MgrAltas.h"
#include "hangar/itemIcon.h"
#include "net/MgrNetMsg.h"
#include "net/messages/ItemRecords.h"
#include "player/MgrItem.h"

namespace {

constexpr struct {
	const char* button;
	EquipType slot;
} tabs[] = {{"Button_World", EquipFighter},
            {"Button_Allies", EquipArmor},
            {"Button_World_0", EquipTurret},
            {"Button_Allies_0", EquipWingman}};
constexpr int notCollected = 306000;  // fighters from here on

}  // namespace

std::string attackOf(const InfoItem& type) {
	return std::to_string(static_cast<int>(type.dps_init + type.dps_growth * static_cast<float>(type.lev_limit - 1)));
}

std::string scoreOf(const InfoItem& type) {
	const float score = type.pointup_init + type.pointup_growth * 100 * static_cast<float>(type.lev_limit - 1);
	return std::to_string(static_cast<int>(score)) + "%";
}

void LayerAtlas::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_HandBook.json", 100);
	for (const char* widget : {"Label_PageNumber", "Button_Left", "Button_Right"})
		_root->ui<Widget>(widget).visible = false;
	_root->ui<Button>("Panel_Button>Button_Close").onClick([this] { closeNextTime(); });
	for (const auto& tab : tabs) {
		auto& button = _root->ui<Button>(tab.button);
		_tabs.addToggleButton(&button);
		button.onClick([this, &button, slot = tab.slot] {
			_tabs.setSelect(&button);
			showSlot(slot);
		});
	}
	_tabs.setSelect(&_root->ui<Button>(tabs[0].button));
	onReturn();
	showSlot(EquipFighter);
}

void LayerAtlas::onExit() {
	LayerBase::onExit();
	closeScreen(TypeLayerAtlasDetail);  // also the one that waits unseen for its series
}

// The answer marks what the player has collected.
void LayerAtlas::onReturn() { g->_mgrNetMsg->ask(MSG_REQ_ATLAS); }

void LayerAtlas::showSlot(EquipType slot) {
	_selected = -1;
	stopActions();  // another series was on its way
	closeScreen(TypeLayerAtlasDetail);
	_series.clear();
	int last = 0;
	for (const auto& [id, type] : g->_mgrItem->queryAllItemType(ResEquip, slot)) {
		if (slot == EquipFighter && id >= notCollected) break;
		if (id / 1000 != last) _series.emplace_back();
		last = id / 1000;
		_series.back().emplace(id, type);
	}
	auto& pages = _root->ui<Pages>("PageView_Backpack");
	pages.clear();
	_list = List::create(pages.size());
	_list->spacing = 8;
	_list->onEvent([this](List*, List::Ev event) {
		if (event == List::selectEnd) onSelectItemEvent();
	});
	pages.insert(_list);
	for (const EquipSeries& series : _series) {
		auto* cell = _root->ui<Layout>("Panel_Information").clone<Layout>();
		cell->touchEnabled = true;
		fillCell(*cell, *series.rbegin()->second);
		_list->insert(cell);
	}
	RespAtlas();
}

void LayerAtlas::fillCell(Layout& cell, const InfoItem& top) {
	const auto set = [&cell](const char* label, const std::string& value) { cell.ui<TextBox>(label).set(value); };
	auto& templates = _root->ui<Widget>("Panel_Templates");
	set("Label_EquipmentName", text(top.name));
	set("Label_Attack", text(top.id / 100000 == EquipArmor ? 11063 : 11024));
	set("Label_AttackValue", attackOf(top));
	set("Label_ScoreMultiplierValue", scoreOf(top));
	set("Label_RarityValue", text(top.rare_dis));
	const InfoItemSkill* skill = g->_mgrItem->queryItemSkillById(top.skill);
	cell.ui<Widget>("Label_Skill").visible = cell.ui<Widget>("Label_SkillName").visible = skill;
	if (skill) set("Label_SkillName", text(skill->name));
	lightStars(cell.ui<Widget>("Panel_Star"), top.star);
	if (Layout* icon = itemIcon(templates, top)) cell.ui<Layout>("Panel_Icon").add(icon);
}

void LayerAtlas::RespAtlas() {
	for (std::size_t i = 0; i < _series.size(); ++i) {
		const bool whole =
		    std::ranges::all_of(_series[i], [](const auto& tier) { return g->_mgrAltas->findById(tier.first); });
		Widget* cell = _list->item(static_cast<int>(i));
		if (!cell) continue;
		for (const char* mark : {"Image_Part1", "Panel_Part1"}) cell->ui<Widget>(mark).visible = whole;
	}
}

void LayerAtlas::onSelectItemEvent() {
	const int chosen = _list->selected();
	if (chosen < 0 || chosen >= static_cast<int>(_series.size())) return;
	if (const Widget* old = _list->item(_selected)) old->ui<Image>("Image_Box").load("UI/UI_HandBook_Box.png");
	_list->item(chosen)->ui<Image>("Image_Box").load("UI/UI_HandBook_Box1.png");
	_selected = chosen;
	openScreen<LayerAtlasDetail>();
	stopActions();
	run(act::seq({act::delay(0.3f), act::call([this, chosen] {
		              log("======================= id: %d", chosen);
		              auto* detail = findScreen<LayerAtlasDetail>();
		              if (detail && chosen < static_cast<int>(_series.size())) detail->invokeItem(_series[chosen]);
	              })}));
}
