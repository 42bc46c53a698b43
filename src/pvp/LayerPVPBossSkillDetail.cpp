#include "pvp/LayerPVPBossSkillDetail.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

#include "app/Global.h"
#include "app/widgets/IconCreator.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "events/shop/offerShop.h"
#include "player/DataPlayer.h"
#include "pvp/MgrPVPBoss.h"

void LayerPVPBossSkillDetail::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_SkillMessage.json", 100);
	_root->ui<Widget>("Panel_Value").touchEnabled = false;
	for (const char* unused : {"Label_Character", "Label_CharacterValue", "Image_Diamond_0", "Label_Tips"})
		_root->ui<Widget>(unused).visible = false;
	_root->ui<Button>("Button_Close").onClick([] { closeScreen(ID); });
	_root->ui<Button>("Button_Refurbish").onClick([this] { change(); });
}

void LayerPVPBossSkillDetail::renderBossSkill(int bossId, const InfoPVPBossSkill& skill, bool mayChange) {
	const DataPVPBoss* boss = mayChange ? g->_mgrPVPBoss->getBossById(bossId) : nullptr;
	const auto* slot = boss ? std::ranges::find(boss->boss.skills, skill.id) : nullptr;
	_boss = boss && slot != std::end(boss->boss.skills) ? bossId : 0;
	_slot = _boss ? static_cast<int>(slot - boss->boss.skills) : 0;
	for (const char* part : {"Button_Refurbish", "Label_Refurbish", "Label_RefurbishValue", "Image_Gold_0"})
		_root->ui<Widget>(part).visible = mayChange;
	refreshSkill(skill);
}

// Without a request of its own it belongs to another skill, which the player has left since.
void LayerPVPBossSkillDetail::answered(const InfoPVPBossSkill* skill) {
	if (std::exchange(_asked, false) && skill) refreshSkill(*skill);
}

void LayerPVPBossSkillDetail::doRefresh() {
	const DataPVPBoss* boss = g->_mgrPVPBoss->getBossById(_boss);
	const InfoPVPBossSkill* skill = boss ? g->_mgrPVPBoss->getPVPBossSkillInf(boss->boss.skills[_slot]) : nullptr;
	if (skill) refreshSkill(*skill);
}

void LayerPVPBossSkillDetail::refreshSkill(const InfoPVPBossSkill& skill) {
	constexpr int levels = 100, iconSize = 84;
	_root->ui<TextBox>("Label_Name").set(text(skill.name));
	_root->ui<TextBox>("Label_IntroduceValue").set(text(skill.describe));
	_root->ui<TextBox>("Label_Might").visible = true;
	auto& might = _root->ui<TextBox>("Label_MightValue");
	might.visible = true;
	might.set(std::to_string(skill.might));
	const int cost = g->_mgrPVPBoss->getBossSkillUpgradeByLevel(skill.id % levels + 1);
	if (cost >= 0) _root->ui<TextBox>("Label_RefurbishValue").set(std::to_string(cost));

	_root->ui<Image>("Image_IconFrame").visible = false;
	auto& place = _root->ui<Layout>("Panel_Icon");
	place.removeAll();
	place.add(IconCreator::create(g->_mgrIcon->findById(skill.icon), skill.quality, skill.quality, 0, -1, false,
	                              iconSize, false));
}

void LayerPVPBossSkillDetail::change() {
	constexpr int raise = 2;
	const int cost = std::atoi(_root->ui<TextBox>("Label_RefurbishValue").text().c_str());
	if (cost > g->_dataPlayer->getDataResource().energy) return offerEnergy(cost, HintBossSkills);
	if (!g->_mgrPVPBoss->getBossById(_boss)) return;
	_asked |= g->_mgrPVPBoss->reqBossSkillChange(raise, _boss, static_cast<char>(_slot));
}
