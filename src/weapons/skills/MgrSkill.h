// The skills that run in a fight, and the rows behind them. So far there are none.
#pragma once

#include <array>
#include <map>
#include <string>
#include <vector>

#include "content/readTable.h"
#include "engine/Engine.h"
#include "entities/InfoBuffType.h"
#include "weapons/skills/MgrDataSkillTrigger.h"

struct InfoSkill {
	int id = 0;
	int State_type = 0;       // what the skill does
	int Conditions_type = 0;  // and what it waits for
	int bullet_group_id = 0;
	int num = 0;
	std::array<int, 4> Buff_id{};  // the status effects that it brings, 0 for none
};

// Enemies that a skill calls in: one of the stage's spawn codes, after a delay.
struct InfoEnemyGroup {
	std::vector<int> codes;
	float delay = 0;
};

class DataSkill {
public:
	enum SkillEffectsPhase { Start = 1, Complete = 2, End = 3 };
	virtual ~DataSkill() = default;
	virtual void execute(SkillEffectsPhase) = 0;
};

// A circle of fire that a shot leaves where it has hit.
class DataSkillDotAreaCircle : public DataSkill {
public:
	Vec2 aniPos;
	float damageNum = 0;
};

class MgrSkill {
public:
	bool init() {
		_buffTypes = readBuffTypes();
		return true;
	}

	const InfoSkill* getInfoSkill(int /*id*/) const { return nullptr; }
	const InfoBuffType* getInfoBuffType(int id) const { return findRow(_buffTypes, id); }
	void getInfoEnemyGroupByEnemyType(int /*type*/, std::map<int, const InfoEnemyGroup*>&) const {}
	DataSkill* createSkill(const InfoSkill*, const SkillOwnerData&, void* /*trigger*/) { return nullptr; }

	// ---- the steps of a fight's frame
	void onUpdateBegin(float /*dt*/) {}
	void onUpdateEnd(float /*dt*/) {}
	void reset() {}

private:
	std::map<int, InfoBuffType> _buffTypes;
};
