#include "weapons/skills/MgrSkill.h"

#include <algorithm>

#include "content/readTable.h"
#include "entities/deleteLater.h"

MgrSkill::MgrSkill() = default;
MgrSkill::~MgrSkill() = default;

bool MgrSkill::init() {
	_rows = readSkills();
	_buffTypes = readBuffTypes();
	_enemyGroups = readEnemyGroups();
	reset();
	return true;
}

// ---- the rows

const InfoSkill* MgrSkill::getInfoSkill(int id) const { return findRow(_rows, id); }
const InfoBuffType* MgrSkill::getInfoBuffType(int id) const { return findRow(_buffTypes, id); }

const InfoBuffType* MgrSkill::getInfoBuffTypeByStateType(int stateType) const {
	const auto found =
	    std::ranges::find_if(_buffTypes, [=](const auto& row) { return row.second.State_type == stateType; });
	return found == _buffTypes.end() ? nullptr : &found->second;
}

void MgrSkill::getInfoEnemyGroupByEnemyType(int type, std::map<int, const InfoEnemyGroup*>& found) const {
	for (const auto& [id, group] : _enemyGroups)
		if (group.type == type) found[id] = &group;
}

// ---- running skills

DataSkill* MgrSkill::createSkill(const InfoSkill* row, const SkillOwnerData& owner) {
	std::unique_ptr<DataSkill> made = row ? DataSkill::create(*row, owner) : nullptr;
	return made ? _running.emplace(made->id, std::move(made)).first->second.get() : nullptr;
}

DataSkill* MgrSkill::getDataSkill(int id) const {
	const auto found = _running.find(id);
	return found == _running.end() ? nullptr : found->second.get();
}

void MgrSkill::releaseSkill(int id) {
	if (auto found = _running.extract(id)) deleteLater(std::move(found.mapped()));
}

void MgrSkill::reset() { _running.clear(); }

// ---- each frame

// A skill may start others and end some while it acts.
template <class Do>
void MgrSkill::each(const Do& act) {
	for (auto next = _running.begin(); next != _running.end();) {
		const int id = next->first;
		act(*next->second);
		next = _running.upper_bound(id);
	}
}

void MgrSkill::onUpdateBegin(float dt) {
	each([dt](DataSkill& skill) { skill.update(dt); });
}

void MgrSkill::onUpdateEnd(float) {
	std::vector<int> done;
	for (const auto& [id, skill] : _running)
		if (skill->isDone()) done.push_back(id);
	for (const int id : done) {
		DataSkill* skill = getDataSkill(id);
		if (!skill) continue;
		const InfoSkill* next = getInfoSkill(skill->row.Skill2);
		DataSkill* follower = next && next->automatic == 0 ? createSkill(next, skill->owner) : nullptr;
		if (follower) follower->execute(DataSkill::Start);
		skill->execute(DataSkill::End);
		releaseSkill(id);
	}
}

float MgrSkill::getSkillNum(int type, float value, float most, float amount, bool mayExceed) {
	if (type == 1) value += amount;
	if (type == 3) value += most * amount / 1000;
	return mayExceed ? value : std::min(value, most);
}
