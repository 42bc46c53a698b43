#include "pvp/LayerPVPBossDetail.h"

#include "app/Global.h"
#include "content/DB_TableList.h"
#include "content/MgrString.h"
#include "entities/InfoSkill.h"
#include "hangar/LayerMaterialInfo.h"
#include "net/messages/ProfileRecords.h"
#include "player/Item_Hero.h"
#include "pvp/LayerPVPBossSkillDetail.h"
#include "pvp/MgrPVPBossView.h"
#include "pvp/skillSlot.h"
#include "weapons/skills/MgrSkill.h"

namespace {

constexpr int skillSlots = 4;
constexpr char slotName[] = "Panel_Skill>Image_IconSkillBg_%d";

}  // namespace

LayerPVPBossDetail* LayerPVPBossDetail::openForOther() {
	MgrPVPBossView::getInstance()->pushView(ID);
	auto* brief = findScreen<LayerPVPBossDetail>();
	if (brief) brief->markEnemy();
	return brief;
}

void LayerPVPBossDetail::showOther(const DataPVPBoss& boss) {
	if (auto* brief = openForOther()) brief->renderBoss(boss);
}

void LayerPVPBossDetail::showOther(const MSG_REP_LOOKUSERINFO_GOD& god) {
	if (auto* brief = openForOther()) brief->renderGod(god);
}

void LayerPVPBossDetail::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_PlanetBossBrief.json");
	_root->ui<Button>("Button_Close").onClick([] { MgrPVPBossView::getInstance()->popView(ID); });
}

void LayerPVPBossDetail::setNames(int name, int describe) {
	_root->ui<TextBox>("Label_Name").set(text(name));
	_root->ui<TextBox>("Label_Desc").set(text(describe));
}

void LayerPVPBossDetail::set(const char* label, double value) {
	_root->ui<Widget>("Panel_Prop").ui<TextBox>(label).set(format("%0.0f", {value}));
}

// ---- a boss

void LayerPVPBossDetail::renderBoss(const DataPVPBoss& boss) {
	if (!boss.info) return;
	_boss = boss;
	const InfoPVPBoss& row = *boss.info;
	const int level = boss.isType() ? 0 : boss.boss.level;
	setNames(row.name, row.describe);
	set("Label_Might", g->_mgrPVPBoss->getMightFullByDataPVPBoss(&boss));
	set("Label_Life", row.life + level * row.lifeGrowth);
	set("Label_Attack", row.attack + level * row.attackGrowth);
	set("Label_Armor", row.armor + level * row.armorGrowth);
	set("Label_Tough", row.toughness + level * row.toughnessGrowth);
	set("Label_Critical", row.crit + level * row.critGrowth);
	for (int slot = 0; slot < skillSlots; ++slot)
		renderSkill(slot, g->_mgrPVPBoss->getPVPBossSkillInf(boss.boss.skills[slot]));
}

void LayerPVPBossDetail::doRefresh() {
	if (_boss) renderBoss(DataPVPBoss(*_boss));
}

void LayerPVPBossDetail::renderSkill(int slot, const InfoPVPBossSkill* skill) {
	constexpr int emptySlot = 9101;
	auto& place = _root->ui<Image>(format(slotName, {slot}));
	const bool shown = skill && showSkill(place, _root->ui<Widget>("Panel_Templates"), skill->quality, skill->icon);
	if (!skill) showSkillPicture(place, emptySlot);
	place.ui<TextBox>("Label_Unlock").visible = !skill;
	if (!shown) return place.onClick({});
	place.onClick([this, skill] {
		if (auto* detail = openScreen<LayerPVPBossSkillDetail>()) detail->renderBossSkill(_boss->boss.id, *skill, _own);
	});
}

// ---- a god

void LayerPVPBossDetail::renderGod(const MSG_REP_LOOKUSERINFO_GOD& god) {
	constexpr int levelCaption = 28202;
	const DB_God_Item* row = DB_TableList::getInstance().gods.FindItem(static_cast<int>(god.id));
	if (!row) return MgrPVPBossView::getInstance()->popView(ID);
	Item_Hero values = Item_Hero::FromDBGodObj(*row);
	values.level = static_cast<int>(god.level);
	setNames(row->name, row->describe);
	_root->ui<TextBox>("Panel_Prop>Label_1").set(text(levelCaption));
	set("Label_Might", values.level);
	set("Label_Life", values.HP());
	set("Label_Attack", values.ATK());
	set("Label_Armor", values.DEF());
	set("Label_Tough", values.RES());
	set("Label_Critical", values.CRIT());
	for (int slot = 0; slot < skillSlots; ++slot)
		if (const InfoSkill* skill = g->_mgrSkill->getInfoSkill(row->skills[slot])) renderSkill(slot, *skill);
}

void LayerPVPBossDetail::renderSkill(int slot, const InfoSkill& skill) {
	auto& place = _root->ui<Image>(format(slotName, {slot}));
	place.ui<TextBox>("Label_Unlock").visible = false;
	if (showSkill(place, _root->ui<Widget>("Panel_Templates"), skill.star, skill.icon))
		place.onClick([&skill] { LayerMaterialInfo::Show(skill, true); });
}
