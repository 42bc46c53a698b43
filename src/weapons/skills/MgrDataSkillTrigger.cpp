/*
 * Decides when the skills of one side are used. Events come in through doTrigger with a type and a
 * value, while time and distance are tested in onUpdate at each frame; both ask checkTrigger and
 * then fire. A skill whose automatic is 0 starts inside fire. Others are created, counted in
 * instanceNum and announced by a notice, and the count goes down when they start. Progress towards
 * the condition and the cooldown live in the trigger, so they last from one use to the next.
 */
#include "weapons/skills/MgrDataSkillTrigger.h"

#include <algorithm>
#include <optional>

#include "app/Global.h"
#include "app/utils/getRand.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerGodSkillEffect.h"
#include "weapons/skills/DataSkill.h"
#include "weapons/skills/MgrSkill.h"

namespace {

const IhasHP* fighter(const SkillOwnerData& owner) {
	if (owner.camp == CampEnemy) return g->_mgrEnemy->findDataEnemy(owner.id);
	return g->_mgrPlane->getDataPlane();
}

// From an enemy to the plane, or from the plane to its nearest or farthest enemy. Nothing when one of them is missing.
std::optional<float> distance(const SkillOwnerData& owner, bool nearest) {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	const Vec2 place = plane ? plane->position() : Vec2{};
	DataEnemy* enemy = owner.camp == CampEnemy ? g->_mgrEnemy->findDataEnemy(owner.id)
	                   : !plane                ? nullptr
	                   : nearest               ? g->_mgrEnemy->calcNearestEnemy(place)
	                                           : g->_mgrEnemy->calcFarestestEnemy(place);
	if (!enemy) return {};
	return (enemy->getNode()->pos - place).length();
}

}  // namespace

// ---- one skill

bool DataSkillTrigger::onUpdate(float dt, const SkillOwnerData& owner) {
	if (row.Skills_cd > 0) _cooling += dt;
	// The frame's time is itself the value that is added up. Kinds other than time and distance
	// wait for doTrigger.
	if (row.Conditions_type == SkillConditionTime) return checkTrigger(dt, owner);
	const bool near = row.Conditions_type == SkillConditionEnemyNear;
	if (!near && row.Conditions_type != SkillConditionEnemyFar) return false;
	const std::optional<float> way = distance(owner, near);
	return way && checkTrigger(*way, owner);
}

bool DataSkillTrigger::checkTrigger(float value, const SkillOwnerData& owner) {
	// Leaves before the value is added, so what happens while the trigger is deaf, or before the
	// fight, is not counted later.
	if (deaf || g->_mgrBattle->getState() < BattleFighting) return false;
	if (row.automatic == 0) {
		if (row.cost_energy > g->_mgrPlane->getPowerEnergy()) return false;
		g->_mgrPlane->setPowerEnergy(0, -row.cost_energy);
	} else if (row.automatic == 1 && instanceNum >= row.Skills_num_max) {
		return false;
	}
	// The condition must be asked before the cooldown: asking is what adds the value up, and
	// events during the cooldown would otherwise be lost.
	if (!checkReachCondition(value, owner) || !hasCooled()) return false;
	// With a probability of 300, a roll of 298 passes and 299 doesn't. A failed roll starts the
	// cooldown again but keeps what has been reached.
	if (getRangRandom(0, 1000) + 1 < row.probability) return true;
	_cooling = 0;
	return false;
}

// Call it once per event, since for some kinds it changes what has been reached.
bool DataSkillTrigger::checkReachCondition(float value, const SkillOwnerData& owner) {
	switch (row.Conditions_type) {
		case SkillConditionHurt:
		case SkillConditionKill:
		case SkillConditionDamageDone:
		// Adds up over events: with 100 needed, 60 isn't enough, and 50 more make 110.
		case SkillConditionTime: return (_reached += value) >= row.Conditions;
		// The fraction is cut off, so a distance of 200.9 still counts as within 200.
		case SkillConditionEnemyNear: return static_cast<int>(value) <= row.Conditions;
		case SkillConditionEnemyFar: return static_cast<int>(value) >= row.Conditions;
		case SkillConditionExact: return value == static_cast<float>(row.Conditions);
		// In thousandths of the full hit points: 300 with a maximum of 2000 is met at 600 or less.
		// Reckoned in double, as the products could overflow an int.
		case SkillConditionHpLow: {
			const IhasHP* own = fighter(owner);
			return own && own->hp * 1000.0 <= static_cast<double>(row.Conditions) * own->maxHp;
		}
		// A fighter that has gone counts as unhurt here, but never as low above.
		case SkillConditionFullHp: {
			const IhasHP* own = fighter(owner);
			return !own || own->hp >= own->maxHp;
		}
		default: return value != 0;
	}
}

// What the player hasn't used yet is ready.
bool DataSkillTrigger::hasCooled() const {
	return row.Skills_cd < 1 || (row.automatic != 0 && useSkillCount < 1) ||
	       _cooling >= static_cast<float>(row.Skills_cd);
}

void DataSkillTrigger::rest() {
	_cooling = 0;
	forget();
}

// ---- all of one side

// Whatever a skill does may end its owner, and this set with him.
template <class Do>
void MgrDataSkillTrigger::each(const Do& act) {
	for (auto next = _triggers.begin(); next != _triggers.end();) {
		const int skill = next->first;
		if (next->second.valid && !act(next->second)) return;
		// Goes on from the number and not from the iterator, which is dead if act has removed the
		// entry. With 3, 7 and 9, losing 7 still leads to 9.
		next = _triggers.upper_bound(skill);
	}
}

// A trigger that exists already keeps its cooldown and counts and just becomes valid again. An
// unknown skill adds nothing.
void MgrDataSkillTrigger::addTrigger(int skillId) {
	if (const InfoSkill* row = g->_mgrSkill->getInfoSkill(skillId))
		_triggers.try_emplace(skillId, *row).first->second.valid = true;
}

// Finds invalid triggers too; the caller has to look at that flag.
DataSkillTrigger* MgrDataSkillTrigger::find(int skillId) {
	const auto found = _triggers.find(skillId);
	return found == _triggers.end() ? nullptr : &found->second;
}

// Asked for a change of plane, it stops after the first skill that starts at once, and returns
// false if that left no change of plane among those fired. In other cases it returns true.
bool MgrDataSkillTrigger::doTrigger(SkillConditionsType type, int value, SkillResultType wanted) {
	std::vector<int> started;
	bool found = false;
	each([&](DataSkillTrigger& trigger) {
		const InfoSkill& skill = trigger.row;
		if (skill.Conditions_type != type || !trigger.checkTrigger(static_cast<float>(value), _owner)) return true;
		if (!fire(trigger)) return true;
		found |= skill.State_type == wanted;
		if (skill.automatic == 0) started.push_back(skill.State_type);
		return started.empty() || wanted != SkillResultChangePlane;
	});
	// Collected apart and stored last, because a skill that starts may lead to another doTrigger
	// here, which would overwrite the list.
	_started = std::move(started);
	return _started.empty() || wanted != SkillResultChangePlane || found;
}

bool MgrDataSkillTrigger::hasStarted(SkillResultType kind) const {
	return std::ranges::find(_started, kind) != _started.end();
}

// False when there is no such kind of skill.
bool MgrDataSkillTrigger::fire(DataSkillTrigger& trigger) {
	const InfoSkill& row = trigger.row;
	DataSkill* skill = g->_mgrSkill->createSkill(&row, _owner);
	if (!skill) return false;
	// Done before the skill starts, so that what its start causes already counts towards the next
	// use.
	trigger.rest();
	if (row.automatic != 0) {
		// Counted before the notice, since a receiver may start the skill at once, and that counts
		// it down again.
		++trigger.instanceNum;
		NOTIFICATION_SkILL_STRUCT payload(skill->id);
		notice::post("hand_skill_trigger_Msg", &payload);
		return true;
	}
	++trigger.useSkillCount;
	skill->execute(DataSkill::Start);
	auto* show = row.name_effects > 0 ? openScreen<LayerGodSkillEffect>() : nullptr;
	if (show) show->showGodSkillNormal(row.name_effects, row.name);
	return true;
}

// Fires without asking for condition, cooldown or the largest number of waiting uses.
void MgrDataSkillTrigger::createHandSkill() {
	each([this](DataSkillTrigger& trigger) {
		if (trigger.row.automatic == 1) fire(trigger);
		return true;
	});
}

// The triggers are ordered by id, so with several the lowest one is returned.
const InfoSkill* MgrDataSkillTrigger::getHandSkill() const {
	for (const auto& [id, trigger] : _triggers)
		if (trigger.valid && trigger.row.automatic == 1) return &trigger.row;
	return nullptr;
}

void MgrDataSkillTrigger::onUpdate(float dt) {
	each([&](DataSkillTrigger& trigger) {
		const bool due = trigger.onUpdate(dt, _owner);
		// checkTrigger holds just automatic 1 to the limit; here it covers the other values except
		// 0 as well. Beyond the limit the trigger isn't put to rest.
		if (due && (trigger.row.automatic == 0 || trigger.instanceNum < trigger.row.Skills_num_max)) fire(trigger);
		return true;
	});
}

// ---- what they remember

void MgrDataSkillTrigger::reset(int skillId) {
	DataSkillTrigger* trigger = find(skillId);
	if (!trigger) return;
	trigger->instanceNum = 0;  // also when the plane of that skill has gone
	if (trigger->valid) trigger->rest();
}

// Invalid triggers are passed over but not removed, so their counts are still there when they
// become valid again.
void MgrDataSkillTrigger::setValid(bool valid) {
	for (auto& [id, trigger] : _triggers) trigger.valid = valid;
}

// Calls forget alone, where rest would start the cooldown again too.
void MgrDataSkillTrigger::resetTriggerCondition(SkillConditionsType type) {
	for (auto& [id, trigger] : _triggers)
		if (trigger.valid && trigger.row.Conditions_type == type) trigger.forget();
}

void MgrDataSkillTrigger::resetAllTriggerCondition() {
	for (auto& [id, trigger] : _triggers)
		if (trigger.valid) trigger.forget();
}
