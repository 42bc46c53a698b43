#include "hangar/LayerAssemblyMessage.h"

#include <algorithm>
#include <cstdlib>

#include "app/Global.h"
#include "app/frame/MgrLayer.h"
#include "app/utils/uiText.h"
#include "content/MgrString.h"
#include "hangar/LayerAssemblyAdvanced.h"
#include "hangar/LayerEquipUpgrade.h"
#include "hangar/itemIcon.h"
#include "hub/endless/MgrUnlimit.h"
#include "hub/stages/MgrTollgate.h"
#include "player/MgrItem.h"

namespace {

constexpr float iconScale = 1.5f;
constexpr int iconTag = 99999, starSlots = 5;
constexpr int lockText = 18006, unlockText = 18007, hitPoints = 11063, attackPower = 11024;
constexpr int whereToGet = 22027, whereToGetFrom = 203033;

int attackAt(const InfoItem& type, int level) {
	return static_cast<int>(type.dps_init + type.dps_growth * (level - 1));
}

int scoreAt(const InfoItem& type, int level) {
	return std::max(0, static_cast<int>(type.pointup_init + type.pointup_growth * 100 * (level - 1)));
}

// The tier below, or the stages that bring it. What only a first victory brings isn't there any more afterwards.
std::string sourceOf(const InfoItem& type) {
	constexpr int advanceOf = 203032;
	const InfoItem* below = g->_mgrItem->queryItemTypeById(type.id - 1);
	const InfoItemAddvance* step = below ? g->_mgrItem->queryItemAdvanceRequireById(below->id) : nullptr;
	if (step && step->advanced == type.id) return format(text(advanceOf), {text(below->name)});
	std::string names;
	int room = 3;  // names that fit
	for (const std::string& section : uiGlobalStringSplit(type.in_section, ",")) {
		const DataTollgate* stage = g->_mgrTollgate->FindTollgateBySid(std::atoi(section.c_str()));
		if (!stage || (stage->passState == PassDone && stage->section.reward_icon[0] == type.id)) continue;
		if (--room < 0) break;
		names +=
		    (names.empty() ? "" : ", ") + format(text(3000), {stage->section.id_tollgate, text(stage->section.name)});
	}
	return names;
}

}  // namespace

void LayerAssemblyMessage::onEnter() {
	LayerBase::onEnter();
	visible = false;
	_root = addLayout("UI_AssemblyMessage.json");
	_root->ui<Button>("Button_Close").onClick([this] { hide(); });
	_root->ui<Button>("Button_Upgrade").onClick([this] { upgrade(); });
	_root->ui<Button>("Button_Advanced").onClick([this] { advance(); });
	_root->ui<Button>("Button_Protect").onClick([this] {
		if (const Item* shown = item()) g->_mgrItem->askToLock(*shown);
	});
	_root->ui<Button>("Panel_ReferenceValue_1>Button_Resume").onClick([this] { toEndless(); });
	_root->ui<Button>("Panel_ReferenceValue_2>Button_Resume").onClick([this] { toLottery(); });
	_root->ui<Image>("Image_IconFrame").visible = false;
	offerImprovement(false);
	_root->play("AssemblyMessage_Show");
}

// ---- what it shows

void LayerAssemblyMessage::show(const Item& item, bool protect, bool references) {
	_itemId = item.id();
	refresh();
	setSaveButtonStatue(protect);
	showReferences(references);
	offerImprovement(true);
}

void LayerAssemblyMessage::showByPrpps(const Props& props, bool own, bool references) {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(props.typeId);
	if (!type) return;
	_itemId = own ? static_cast<int>(props.id) : 0;
	fill(*type, props.level, std::to_string(std::max(0, attackAt(*type, props.level))),
	     std::to_string(scoreAt(*type, props.level)));
	const Item* owned = item();  // may have been locked since
	showLock(owned ? owned->getAttr(AttrLock) > 0 : props.lock > 0);
	setSaveButtonStatue(own);
	showReferences(references);
	offerImprovement(own);
}

void LayerAssemblyMessage::showByInfoItem(const InfoItem& type, int level, bool protect) {
	_itemId = 0;
	fill(type, level, std::to_string(attackAt(type, level)), std::to_string(scoreAt(type, level)));
	showLock(false);
	setSaveButtonStatue(protect);
	offerImprovement(false);
}

void LayerAssemblyMessage::showByAdvance(const InfoItem& type) {
	const InfoItemAddvance* step = g->_mgrItem->queryItemAdvanceRequireById(type.id);
	const InfoItem* next = step ? g->_mgrItem->queryItemTypeById(step->advanced) : nullptr;
	if (!next) return;
	_itemId = 0;
	const float score = (next->pointup_init + next->pointup_growth * (step->level - 1)) * 100;
	fill(*next, step->level, std::to_string(attackAt(*next, step->level)), format("%d%%", {static_cast<int>(score)}));
	showLock(false);
	setSaveButtonStatue(false);
	offerImprovement(false);
}

void LayerAssemblyMessage::fill(const InfoItem& type, int level, const std::string& attack, const std::string& score) {
	const auto set = [this](const char* label, const std::string& text) { _root->ui<TextBox>(label).set(text); };
	const InfoItemSkill* skill = g->_mgrItem->queryItemSkillById(type.skill);
	set("Label_Name", text(type.name));
	set("Label_IntroduceValue", text(type.dis));
	set("Label_TypeValue", text(type.type_dis));
	set("Label_GradeValue", std::to_string(level));
	set("Label_WingmanAtk", text(type.id / 100000 == EquipArmor ? hitPoints : attackPower));
	set("Label_WingmanAtkValue", attack);
	set("Label_ScoreMultiplierValue", score);
	set("Label_SkillValue", skill ? text(skill->name) : "");
	const std::string source = sourceOf(type);
	set("Label_Reference", source.empty() ? text(whereToGet) : format(text(whereToGetFrom), {source}));

	auto& templates = _root->ui<Widget>("Panel_Templates");
	auto& place = _root->ui<Image>("Image_IconFrame");
	place.parent()->removeTag(iconTag);
	if (Layout* icon = itemIcon(templates, type)) {
		icon->setScale(iconScale);
		icon->pos = place.pos;
		place.parent()->add(icon, iconTag, iconTag);
	}
	for (int i = 0; i < starSlots; ++i) {
		auto& slot = _root->ui<Image>(format("Panel_Star>Image_Star_%d", {i + 1}));
		slot.removeAll();
		if (i > type.star) continue;
		auto* star = templates.ui<Image>("Image_Star_M").clone();
		star->anchor = {0.5f, 0.5f};
		star->pos = slot.box().middle();
		slot.add(star);
	}
	visible = true;
}

void LayerAssemblyMessage::showLock(bool locked) {
	if (auto* lock = _root->find<Image>("Panel_Image>Image_Lock")) lock->visible = locked;
	_root->ui<TextBox>("Label_Protect").set(text(locked ? unlockText : lockText));
}

void LayerAssemblyMessage::showReferences(bool buttons) {
	for (const char* panel : {"Panel_ReferenceValue_1", "Panel_ReferenceValue_2"}) {
		auto& reference = _root->ui<Layout>(panel);
		reference.ui<Button>("Button_Resume").visible = buttons;
		reference.ui<TextBox>("Label_Expedition").visible = !buttons;
	}
}

void LayerAssemblyMessage::setSaveButtonStatue(bool shown) {
	_root->ui<Layout>("Panel_Button_Protect").visible = shown;
}

void LayerAssemblyMessage::offerImprovement(bool own) {
	_root->ui<Button>("Button_Upgrade").visible = own;
	_root->ui<Button>("Button_Advanced").visible = own;
	_root->ui<Image>("Image_Hint").visible = g->_mgrItem->checkCanAdvance(item());
}

const Item* LayerAssemblyMessage::item() const { return _itemId ? g->_mgrItem->queryItemByID(_itemId) : nullptr; }

void LayerAssemblyMessage::updateLockInfo() {
	if (const Item* shown = item()) showLock(shown->getAttr(AttrLock) > 0);
}

void LayerAssemblyMessage::refresh() {
	if (!_itemId) return;
	const Item* shown = item();
	if (!shown) return closeNextTime();
	fill(shown->getItemType(), shown->getDataItem().level, shown->getAttackByDPS(), shown->getScoreMultiplier());
	showLock(shown->getAttr(AttrLock) > 0);
}

// ---- where it leads

void LayerAssemblyMessage::advance() {
	g->_mgrLayer->closeAllLayerForAssemblyMessage();
	if (auto* screen = openScreen<LayerAssemblyAdvanced>()) screen->updatePanelEquipInfo(_itemId);
}

void LayerAssemblyMessage::upgrade() {
	g->_mgrLayer->closeAllLayerForAssemblyMessage();
	if (auto* screen = openScreen<LayerEquipUpgrade>()) screen->fillPanelEquipInfo(_itemId);
}

void LayerAssemblyMessage::toEndless() {
	leave();
	g->_mgrUnlimit->postWeekRank();
}

void LayerAssemblyMessage::toLottery() {
	if (findScreen(TypeLayerLotto)) return closeNextTime();
	leave();
	openScreen(TypeLayerLotto);
}

// Out of the handbook only that closes, and what it was opened from stays.
void LayerAssemblyMessage::leave() {
	if (!findScreen(TypeLayerAtlasDetail)) return g->_mgrLayer->closeAllLayerForAssemblyMessage();
	hide();
	closeScreen(TypeLayerAtlasDetail);
	closeScreen(TypeLayerAtlas);
}
