#include "fightui/LayerPlane.h"

#include <algorithm>

#include "app/Global.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerGuiFight.h"
#include "hub/endless/MgrUnlimit.h"
#include "hub/stages/MgrTollgate.h"
#include "player/DataPlayer.h"
#include "weapons/skills/MgrSkill.h"

namespace {

constexpr int godSkills = 4;  // a god has one more with each grade, up to these

Node* nodeOf(DataPlane* plane) { return plane ? plane->getNode() : nullptr; }

FighterPlaneObject* groupOf(int number) {
	return g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(static_cast<EQUIP_USED_GROUP>(number));
}

template <class Call>
void eachSkill(const Item_Hero& god, Call&& call) {
	for (int slot = 1; slot <= std::min(god.GetGodGarde(), godSkills); ++slot)
		if (const int skill = god.GetGodSkill(slot)) call(skill);
}

bool friendMayCome() {
	const bool endless = g->_mgrBattle->getTypeBattle() == TollgateEndless;
	return (endless && g->_mgrUnlimit->getHelperID() > 0) || g->_mgrBattle->getIsGodHelp();
}

}  // namespace

void LayerPlane::onEnter() {
	LayerBase::onEnter();
	constexpr struct {
		const char* name;
		SkillConditionsType event;
	} news[] = {{"NotificationOnFightPlaneComeUp", SkillConditionPlaneInFight},
	            {"NotificationOnFightComeDown", SkillConditionPlaneLeaves},
	            {"NotificationOnFightPlaneDead", SkillConditionPlaneDead}};
	for (const auto& [name, event] : news)
		notice::observe(this, name, [event](Object* payload) {
			if (payload) DataPlane::_mgrDataSkillTrigger.doTrigger(event, 1);
		});
	addPlane();
}

void LayerPlane::onExit() {
	notice::forget(this);
	LayerBase::onExit();
}

// ---- who flies

void LayerPlane::addPlane() {
	Node* node = nodeOf(g->_mgrPlane->getDataPlane());
	if (!node || node->parent()) node = nodeOf(g->_mgrPlane->createPlane(-1));  // a preview still shows the old one
	if (!node) return;
	add(node);
	node->visible = false;
}

void LayerPlane::addNewFriendPlane() {
	Node* node = friendMayCome() ? nodeOf(g->_mgrPlane->getFriendDataPlane()) : nullptr;
	if (!node) return;
	node->opacity = 127;
	if (node->parent()) return;
	add(node);
	node->visible = true;
}

void LayerPlane::addPlaneForPVP(int group, bool appear) {
	MgrPlane& planes = *g->_mgrPlane;
	planes.cachePlane(planes.group);
	const PlaneRecord record = planes.getDataPlane() ? planes.getDataPlane()->record : PlaneRecord{};
	DataPlane* plane = planes.createPlane(group);
	if (plane) {
		plane->record = record;
		plane->setBomb(record.bombs);
		if (auto* hud = findScreen<LayerGuiFight>()) hud->forgetStrength();
	}
	if (Node* node = nodeOf(plane)) {
		add(node);
		node->visible = group > 0;
		if (appear) plane->doActionAppear({});
		DataPlayer& player = *g->_dataPlayer;
		player.fightForce = static_cast<int>(static_cast<float>(player.forces) / 1000 * player.getpvpHealth());
		setPlaneSkill(static_cast<EQUIP_USED_GROUP>(group));
	}
	planes.initCachePlane(group);
}

// ---- what their skills hear

void LayerPlane::setPlaneSkill(EQUIP_USED_GROUP group) {
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!plane) return;
	const auto learn = [plane](int skill) { plane->addDataSkillTirgger(skill); };
	if (group >= Group1) {
		if (const FighterPlaneObject* own = groupOf(group)) eachSkill(own->god(), learn);
	} else if (const auto helpers = MgrTollgate::formatAssistantItem(g->_mgrTollgate->getAssistantGodStr());
	           !helpers.empty()) {
		Item_Hero god;
		god.id = helpers.front().id;
		if (const int skill = god.GetGodSkill(1)) learn(skill);
	}
	if (auto* hud = findScreen<LayerGuiFight>()) {
		hud->clearHandSkill();
		hud->loadButtonSkillRightTexture();
	}
}

void LayerPlane::triggerStartBattlePlaneSkill() {
	if (g->_dataPlayer->getSceneKind() != InFight) return;
	DataPlane::_mgrDataSkillTrigger.doTrigger(SkillConditionFightStart, 1);
	DataPlane::_mgrDataSkillTrigger.doTrigger(SkillConditionFightStart2, 1);
	if (DataPlane* plane = g->_mgrPlane->getDataPlane()) plane->doBullet(BulletNormal);
}

void LayerPlane::triggerOtherPlaneStartFightSkill() {
	for (int number = Group1; number <= Group4; ++number) {
		const FighterPlaneObject* group = groupOf(number);
		if (!group || !group->IsIntegral() || group->god().id < 1) continue;
		eachSkill(group->god(), [](int skill) {
			const InfoSkill* row = g->_mgrSkill->getInfoSkill(skill);
			if (row && row->Conditions_type == SkillConditionGodsStart)
				DataPlane::_mgrDataSkillTrigger.addTrigger(skill);
		});
	}
	DataPlane::_mgrDataSkillTrigger.doTrigger(SkillConditionGodsStart, 1);
}
