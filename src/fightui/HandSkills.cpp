#include "fightui/HandSkills.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/DB_TableList.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/GuideArrow.h"
#include "fightui/LayerGodSkillEffect.h"
#include "fightui/LayerGuiFight.h"
#include "hub/stages/MgrTollgate.h"
#include "weapons/skills/MgrSkill.h"

namespace {

constexpr int friendSkills = 100000000;  // between a god's skill and the same one of a friend's god
constexpr int tooLittleEnergy = 27172;
constexpr int strengthAfterSkill = 1356;  // constants: by the last digit of the skill's id
constexpr float strongerFor = 8;          // seconds
constexpr RGBA dark{80, 80, 80};

const DB_God_Item* friendsGod() {
	const int lent = static_cast<int>(g->_mgrPlane->getFriendGodInfo().id);
	return DB_TableList::getInstance().gods.FindItem(
	    lent > 0 ? lent : std::atoi(g->_mgrTollgate->getAssistantGodStr().c_str()));
}

bool isOf(const DB_God_Item* god, const InfoSkill& skill) {
	return god && std::ranges::find(god->skills, skill.id - friendSkills) != std::end(god->skills);
}

bool isAffordable(const InfoSkill& skill) { return skill.cost_energy <= g->_mgrPlane->getPowerEnergy(); }

bool attacks(const InfoSkill& skill) {
	const int kind = skill.State_type;
	return kind == SkillResultBulletWave || kind == SkillResultNuke || kind == SkillResultNukeInTurn ||
	       (kind >= SkillResultSprint && kind <= SkillResultLightning);
}

}  // namespace

void HandSkills::take(Layout& root) {
	_summon = &root.ui<Button>("Button_Summon");
	_summon->onClick([this] { doFriendHandSkill(); });
	_count = &root.ui<TextBox>("Button_Bomb_0>Label_Value");
	const DB_God_Item* god = friendsGod();
	_summon->visible = god;
	if (god) showFriend(*god);
	notice::observe(&_hud, "hand_skill_trigger_Msg", [this](Object* payload) {
		if (const auto* skill = dynamic_cast<NOTIFICATION_SkILL_STRUCT*>(payload)) announced(skill->id);
	});
}

// The picture of the first skill that waits for the player. The god has as many skills as grades.
void HandSkills::showFriend(const DB_God_Item& god) {
	for (int slot = 0; slot < std::min(god.getId() % 10, 4); ++slot) {
		const InfoSkill* skill = g->_mgrSkill->getInfoSkill(god.skills[slot]);
		if (!skill || skill->automatic != 1) continue;
		auto& place = _summon->ui<Layout>("Panel_Friend");
		Image* icon = skill->icon > 0 ? Image::create(g->_mgrIcon->findById(skill->icon)) : nullptr;
		if (!icon) return;
		icon->pos = place.box().middle();
		return place.add(icon, 0);
	}
}

void HandSkills::announced(int skillId) {
	const DataSkill* skill = g->_mgrSkill->getDataSkill(skillId);
	if (!skill || skill->owner.camp != CampPlayer) return;
	(isOf(friendsGod(), skill->row) ? _friends : _own).push_back(skillId);
	showCount();
}

bool HandSkills::isReady(const Queue& queue) {
	const DataSkill* next = queue.empty() ? nullptr : g->_mgrSkill->getDataSkill(queue.front());
	return next && isAffordable(next->row) && LayerGuiFight::mayAct();
}

void HandSkills::update() {
	const bool ready = isReady(_friends);
	_summon->enabled = !_friends.empty();
	_summon->tint = _friends.empty() ? dark : RGBA{};
	pointAt(*_summon, _summon->box().middle(), ready);
}

void HandSkills::showCount() { _count->set(std::to_string(_own.size())); }

// ---- firing

// What has ended without the player goes, too.
DataSkill* HandSkills::takeOldest(Queue& queue) {
	while (!queue.empty()) {
		const int id = queue.front();
		queue.pop_front();
		if (DataSkill* skill = g->_mgrSkill->getDataSkill(id)) return skill;
	}
	return nullptr;
}

void HandSkills::doSkill() {
	if (!LayerGuiFight::mayAct()) return;
	DataSkill* skill = takeOldest(_own);
	if (skill && !isAffordable(skill->row)) {
		_own.push_front(skill->id);
		return _hud.setSkillByEnergy(skill->row.cost_energy);
	}
	showCount();
	if (!skill) return;
	if (DataSkillTrigger* trigger = skill->getDataSkillTrigger()) ++trigger->useSkillCount;
	strengthen(skill->row);
	start(*skill, true);
}

void HandSkills::doFriendHandSkill() {
	if (!LayerGuiFight::mayAct()) return;
	DataSkill* skill = takeOldest(_friends);
	if (skill && !isAffordable(skill->row)) {
		_friends.push_front(skill->id);
		return LayerTip::OpenDialog(tooLittleEnergy);
	}
	if (skill) start(*skill, false);
}

void HandSkills::start(DataSkill& skill, bool afterCard) {
	const InfoSkill& row = skill.row;
	g->_mgrPlane->setPowerEnergy(0, -row.cost_energy);
	const bool hasCard = DB_TableList::getInstance().gods.FindItem(row.Card_effects);
	auto* show = hasCard || row.name_effects > 0 ? openScreen<LayerGodSkillEffect>() : nullptr;
	if (show && hasCard) {
		show->setDataSkillCur(afterCard ? &skill : nullptr);
		show->showGodSkillSuper(row.Card_effects, row.name);
		if (afterCard) return;
	} else if (show) {
		show->showGodSkillNormal(row.name_effects, row.name);
	}
	skill.execute(DataSkill::Start);
}

// For a while the display of the plane's strength counts the skill in.
void HandSkills::strengthen(const InfoSkill& skill) {
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	const InfoConst* factor = g->_mgrConst->findById(strengthAfterSkill + skill.id % 10);
	if (!plane || !factor || !attacks(skill)) return;
	plane->setSkillPrecent(factor->v_real);
	_hud.setFightSupperDPSByTimes(strongerFor);
}

void HandSkills::clear() {
	while (const DataSkill* skill = takeOldest(_own)) {
		DataPlane::_mgrDataSkillTrigger.reset(skill->row.id);
		g->_mgrSkill->releaseSkill(skill->id);
	}
	showCount();
}
