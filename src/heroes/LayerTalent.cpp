#include "heroes/LayerTalent.h"

#include <algorithm>
#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/uiText.h"
#include "content/DB_BaseItem.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "heroes/MgrTalent.h"
#include "hub/LayerGuiMain.h"

namespace {

// What a level brings, as its entry "effect,value,any" says. 0 for an empty entry.
std::string effectOf(const TalentData& talent, const std::string& entry) {
	const std::vector<std::string> parts = DB_BaseItem::split(entry, ",");
	const int value = parts.size() < 2 ? 0 : std::atoi(parts[1].c_str());
	return format(text(talent.desc), {talent.percent ? value / 10 : value});
}

}  // namespace

void LayerTalent::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_King.json", 100);
	_root->ui<Button>("Button_Close").onClick([] { closeScreen(ID); });
	_root->ui<Button>("Button_UnionList").onClick([this] { showTab(1); });
	_root->ui<Button>("Button_MyUnion").onClick([this] { showTab(2); });
	_root->ui<Button>("Button_Reset").onClick([this] { askForReset(); });
	showTab(1);
}

void LayerTalent::onExit() {
	LayerBase::onExit();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->CallNewGuideStep();
}

// What is known is shown at once, and again when the server has answered.
void LayerTalent::showTab(int tab, MSG_REQ_POTENTIAL::Operation operation) {
	_tab = tab;
	_selected = -1;
	initPageView();
	g->_mgrTalent->ReqTalent(operation);
}

void LayerTalent::askForReset() {
	constexpr int price = 1336, question = 28128, noneLearned = 205317;
	if (!g->_mgrTalent->hasLearned()) return LayerTip::OpenDialog(noneLearned);
	const InfoConst* diamonds = g->_mgrConst->findById(price);
	if (!diamonds) return;
	LayerTip::OpenConfirmDialog(format(text(question), {diamonds->v_integer}),
	                            [] {
		                            if (auto* screen = findScreen<LayerTalent>())
			                            screen->showTab(1, MSG_REQ_POTENTIAL::reset);
	                            },
	                            {});
}

// ---- the rows

void LayerTalent::initPageView() {
	_root->ui<Button>("Button_UnionList").look(_tab == 1 ? Button::highlighted : Button::normal);
	_root->ui<Button>("Button_MyUnion").look(_tab == 2 ? Button::highlighted : Button::normal);
	if (!g->_mgrTalent->knowsStates()) return;
	_root->ui<TextBox>("Label_StarValue_0").set(std::to_string(g->_mgrTalent->stars()));

	auto& pages = _root->ui<Pages>("PageView_Backpack");
	pages.clear();
	List* rows = List::create(pages.size());
	rows->name = "ListView_Talents";
	pages.insert(rows);
	for (const TalentData* talent : g->_mgrTalent->getTalentDataByClassType(_tab)) {
		auto* row = _root->ui<Layout>("Panel_Item").clone<Layout>();
		initItem(*row, *talent);
		row->onClick([this, index = rows->count()] { touched(index); });
		rows->insert(row);
	}
}

void LayerTalent::initItem(Layout& row, const TalentData& talent) {
	constexpr int fullyLearned = 27012, notYet = 7015;
	const std::vector<std::string> levels = DB_BaseItem::split(talent.levels, "|");
	if (levels.empty()) return;
	const PotentialInfo* state = g->_mgrTalent->getInfoData(talent.id);
	const int last = static_cast<int>(levels.size()), level = state ? state->level : 0;

	row.ui<Image>("Image_Icon").load(g->_mgrIcon->findById(talent.icon));
	row.ui<TextBox>("Label_EquipmentName").set(text(talent.name));
	row.ui<TextBox>("Label_LVValue").set(std::to_string(level));
	row.ui<TextBox>("Label_Txt").set(effectOf(talent, levels[std::clamp(level - 1, 0, last - 1)]));
	row.ui<TextBox>("Label_NextValue").set(effectOf(talent, level < last ? levels[level] : ""));

	auto& study = row.ui<Button>("Button_Study");
	auto& instead = row.ui<TextBox>("Label_MaxLv");
	study.visible = state && level < last;
	instead.visible = !study.visible;
	instead.set(text(state ? fullyLearned : notYet));
	study.onClick([id = talent.id] { g->_mgrTalent->ReqTalent(MSG_REQ_POTENTIAL::raise, id); });
	showNeeds(row, talent);
}

void LayerTalent::showNeeds(Layout& row, const TalentData& talent) {
	constexpr int needsTalent = 28126, needsKing = 28175;
	const std::vector<std::string> needed = DB_BaseItem::split(talent.preTech, ",");
	auto& before = row.ui<TextBox>("Label_NeedValue1");
	before.visible = needed.size() > 1;
	if (before.visible) {
		const int id = std::atoi(needed[0].c_str());
		const std::string level = needed[1].substr(0, 1);
		const TalentData* other = g->_mgrTalent->getTalentDataById(id);
		const PotentialInfo* state = g->_mgrTalent->getInfoData(id);
		before.set(format(text(needsTalent), {other ? text(other->name) : level, level}));
		showMet(before, state && state->level >= std::atoi(level.c_str()));
	}
	auto& king = row.ui<TextBox>("Label_NeedValue2");
	king.set(format(text(needsKing), {std::to_string(talent.playerLevel), ""}));
	showMet(king, g->_mgrTalent->getCurrentKingLevel() >= talent.playerLevel);
}

void LayerTalent::touched(int index) {
	if (_selected >= 0 && _selected != index) hideShowItem(_selected, false);
	hideShowItem(index, true);
	_selected = index;
}

void LayerTalent::hideShowItem(int index, bool show) {
	constexpr float width = 577, folded = 116, unfolded = 200;
	auto* rows = dynamic_cast<List*>(_root->ui<Pages>("PageView_Backpack").page(0));
	Widget* row = rows ? rows->item(index) : nullptr;
	if (!row) return;
	auto& more = row->ui<Widget>("Panel_Add");
	more.visible = show && !more.visible;
	const float height = more.visible ? unfolded : folded;
	row->ui<Widget>("Panel_Value").pos = {0, height - folded};
	auto& back = row->ui<Image>("Image_Bg");
	back.load(more.visible ? "UI/UI_Backpack_ListBox2.png" : "UI/UI_Backpack_ListBox.png");
	back.setSize({width, height});
	row->setSize({width, height});
	rows->refresh();
}
