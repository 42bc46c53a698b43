#include "hangar/LayerAtlasDetail.h"

#include <iterator>

#include "app/Global.h"
#include "app/widgets/putIcon.h"
#include "content/MgrAnimation.h"
#include "content/MgrLook.h"
#include "content/MgrString.h"
#include "fight/plane/MgrPlane.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerMaterialInfo.h"
#include "hangar/MgrAltas.h"
#include "hangar/itemIcon.h"
#include "player/MgrItem.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

constexpr int wings[] = {10, 11};  // tags of a plane's wings
constexpr int requiredItems = 4;
constexpr char preview[] = "preview";

const char* stanceOf(int level) { return level == BulletSuper ? "Super_Stand" : "Stand"; }

}  // namespace

LayerAtlasDetail::LayerAtlasDetail() = default;
LayerAtlasDetail::~LayerAtlasDetail() = default;

void LayerAtlasDetail::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_HandBook_1.json", 100);
	_tiers = &_root->ui<List>("ListView_AssBox");
	_tiers->onEvent([this](List*, List::Ev event) {
		if (event == List::selectEnd) onSelectItemEvent();
	});
	for (const char* button : {"Button_Close", "Button_Cancel"})
		_root->ui<Layout>("Panel_Button").ui<Button>(button).onClick([this] { closeNextTime(); });
	visible = false;
}

void LayerAtlasDetail::onExit() {
	startUpdate(false);  // the shots go before their guns
	_gun.reset();
	LayerBase::onExit();
}

void LayerAtlasDetail::onCallBackUpdate(bool goesOn) { goesOn ? startUpdate(true) : closeNextTime(); }

// ---- tiers

void LayerAtlasDetail::invokeItem(const EquipSeries& series) {
	if (series.empty()) return;
	_series = series;
	_selected = 0;
	_tiers->clear();
	for (auto tier = series.rbegin(); tier != series.rend(); ++tier) addTier(*tier->second);
	_tiers->item(0)->ui<Image>("Image_Box").load("UI/UI_HandBook_Part1_1.png");
	visible = true;
	onChangeItem(*series.rbegin()->second);
}

void LayerAtlasDetail::addTier(const InfoItem& type) {
	auto* cell = _root->ui<Layout>("Panel_Ass").clone<Layout>();
	cell->touchEnabled = true;
	lightStars(cell->ui<Widget>("Panel_Star"), type.star);
	cell->ui<Image>("Image_Part1").visible = g->_mgrAltas->findById(type.id);
	if (Layout* icon = itemIcon(_root->ui<Widget>("Panel_Templates"), type)) cell->ui<Layout>("Panel_Icon").add(icon);
	_tiers->insert(cell);
}

void LayerAtlasDetail::onSelectItemEvent() {
	const int chosen = _tiers->selected();
	if (chosen < 0 || chosen >= static_cast<int>(_series.size())) return;
	_tiers->item(_selected)->ui<Image>("Image_Box").load("UI/UI_HandBook_Part1.png");
	_tiers->item(chosen)->ui<Image>("Image_Box").load("UI/UI_HandBook_Part1_1.png");
	_selected = chosen;
	onChangeItem(*std::next(_series.rbegin(), chosen)->second);
}

void LayerAtlasDetail::onChangeItem(const InfoItem& type) {
	createPlanePartShow(type);
	auto& values = _root->ui<Layout>("Panel_Value");
	const auto set = [&values](const char* label, const std::string& value) { values.ui<TextBox>(label).set(value); };
	set("Label_EquipmentName", text(type.name));
	set("Label_Attack", text(type.id / 100000 == EquipArmor ? 11063 : 11024));
	set("Label_AttackValue", attackOf(type));
	set("Label_ScoreMultiplier", text(11026));
	set("Label_ScoreMultiplierValue", scoreOf(type));
	const InfoItemSkill* skill = g->_mgrItem->queryItemSkillById(type.skill);
	set("Label_SkillName", skill ? text(skill->name) : "");
	set("Label_LvValue", std::to_string(type.lev_limit));
	showRequired(type);
}

void LayerAtlasDetail::showRequired(const InfoItem& type) {
	const InfoItemAddvance* next = g->_mgrItem->queryItemAdvanceRequireById(type.id);
	auto& values = _root->ui<Layout>("Panel_Value");
	for (const char* label : {"Label_AdvanceLv", "Label_AdvanceLvValue", "Label_Skill_1"})
		values.ui<Widget>(label).visible = next;
	if (next) values.ui<TextBox>("Label_AdvanceLvValue").set(std::to_string(next->level));
	for (int i = 0; i < requiredItems; ++i) {
		auto& place = _root->ui<Layout>(format("Panel_BottomFrame>Panel_Icon_%d", {i + 1}));
		place.removeAll();
		const InfoItem* wanted = next ? g->_mgrItem->queryItemTypeById(next->materials[i].type) : nullptr;
		place.visible = wanted;
		if (Layout* icon = wanted ? itemIcon(_root->ui<Widget>("Panel_Templates"), *wanted) : nullptr) place.add(icon);
		auto& click = _root->ui<Widget>(format("Panel_IconClick_%d", {i + 1}));
		click.onClick([wanted] {
			if (wanted) tellAbout(*wanted);
		});
	}
}

void LayerAtlasDetail::tellAbout(const InfoItem& type) {
	const int kind = type.id / 100000;
	if (kind < EquipFighter || kind > EquipWingman) return LayerMaterialInfo::Show(type, true);
	if (auto* details = openScreen<LayerAssemblyMessage>()) details->showByInfoItem(type, type.lev_limit, false);
}

// ---- the preview

void LayerAtlasDetail::startUpdate(bool on) {
	if (on) return every(preview, 0.05f, [this](float dt) { onUpdate(dt); });
	stopTimer(preview);
	_level = 0;
	_since = 0;
	g->_mgrPlane->resetPlane();
	g->_mgrBullet->resetBullet();
	_root->ui<Layout>("Panel_Fighter").removeAll();
	_hull = nullptr;
}

void LayerAtlasDetail::createPlanePartShow(const InfoItem& type) {
	startUpdate(false);
	_gun.reset();
	auto& hull = _root->ui<Image>("Panel_AssBox>Image_Fighter");
	const int slot = type.id / 100000;
	hull.visible = slot != EquipFighter && slot != EquipArmor;
	_root->ui<Layout>("Panel_AssIcon").removeAll();
	switch (slot) {
		case EquipFighter: return showFighter(type.id);
		case EquipTurret: return showTurrets(type.id);
		case EquipArmor: return putIcon(type.icon, _root->ui<Layout>("Panel_AssIcon"));
		case EquipWingman: return showWingmen(type.id);
		default: return;
	}
}

void LayerAtlasDetail::showFighter(int typeId) {
	const InfoPlaneWeapon1st* row = g->_mgrPlane->findWeapon1st(typeId);
	const InfoLook* look = row ? g->_mgrLook->findById(row->id, LookPlane) : nullptr;
	_hull = look ? Skeleton::create(g->_mgrAnimation->findById(look->id_animation)) : nullptr;
	if (!_hull) return;
	_gun = std::make_unique<DataPlaneWeapon1st>(*row, nullptr);
	_hull->playIndex(0);
	_root->ui<Layout>("Panel_Fighter").add(_hull, 9999);
	startUpdate(true);
}

void LayerAtlasDetail::showTurrets(int typeId) {
	const InfoPlaneWeapon2nd* row = g->_mgrPlane->findWeapon2nd(typeId);
	if (!row) return;
	_gun = std::make_unique<DataPlaneWeapon2nd>(*row, nullptr);
	startUpdate(true);
}

void LayerAtlasDetail::showWingmen(int typeId) {
	DataPlane* plane = g->_mgrPlane->createAtlasPlane(typeId);
	if (!plane) return;
	_root->ui<Layout>("Panel_Fighter").add(plane->getNodeForAtlas());
	startUpdate(true);
}

void LayerAtlasDetail::fireNextLevel() {
	const auto level = static_cast<TypeBulletLevel>(_level);
	if (_hull) _hull->play(stanceOf(level), -1, 1);
	if (_gun) _gun->doBullet(level);
	if (DataPlane* plane = g->_mgrPlane->getDataPlane()) {
		for (const int tag : wings)
			if (auto* wing = dynamic_cast<Skeleton*>(plane->getNodeForAtlas()->child(tag)))
				wing->play(stanceOf(level), -1, 1);
		plane->doBulletWings(level);
	}
	_level = (_level + 1) % (BulletSuper + 1);
	_since = 0.01f;
}

void LayerAtlasDetail::onUpdate(float dt) {
	constexpr float secondsOfLevel = 2;
	if (_since == 0 || _since > secondsOfLevel) fireNextLevel();
	_since += dt;
	auto& range = _root->ui<Layout>("Panel_Fighter");
	if (_gun) _gun->openFireByAvatar(dt, &range, _gun->shooter(CampPreview));
	if (DataPlane* plane = g->_mgrPlane->getDataPlane()) plane->openFireByWings(&range, dt);
	g->_mgrBullet->onUpdateBegin(dt);
	g->_mgrBullet->onUpdateEnd(dt);
}
