// The skills of one side that wait for something to happen in a fight: each enemy has its own set, all planes of the
// player share one. The fight tells a set what has happened; a skill that waits for it starts by itself, or lets the
// player know with "hand_skill_trigger_Msg" that he can start it.
#pragma once

#include <map>
#include <vector>

#include "engine/Engine.h"
#include "entities/InfoSkill.h"

struct SkillOwnerData {
	int id = 0;    // the fighter's
	int camp = 0;  // 1 the player's side, 2 an enemy
};

// Payload of "hand_skill_trigger_Msg": the number by which MgrSkill knows the skill.
struct NOTIFICATION_SkILL_STRUCT : Object {
	explicit NOTIFICATION_SkILL_STRUCT(int id) : id(id) {}
	int id;
};

// One skill that waits.
class DataSkillTrigger {
public:
	explicit DataSkillTrigger(const InfoSkill& row) : row(row) {}

	bool checkTrigger(float value, const SkillOwnerData&);  // true: it goes off. Costs energy even when it doesn't
	bool onUpdate(float dt, const SkillOwnerData&);         // the same for what no event tells: time and distances
	void forget() { _reached = 0; }                         // what has come together so far
	void rest();                                            // that, and it begins to cool down

	const InfoSkill& row;
	bool valid = true;
	bool deaf = false;      // its own skill acts, whose events don't count
	int instanceNum = 0;    // so many wait for the player
	int useSkillCount = 0;  // has gone off so often

private:
	bool checkReachCondition(float value, const SkillOwnerData&);
	bool hasCooled() const;

	float _cooling = 999999;  // seconds since it last went off
	double _reached = 0;
};

class MgrDataSkillTrigger {
public:
	void addTrigger(int skillId);
	DataSkillTrigger* find(int skillId);  // null when missing

	// Offers what happened to each skill that waits for it. Who asks for a change of planes hears of the first skill that
	// starts whether it is one: there the offer ends. All others get true.
	bool doTrigger(SkillConditionsType, int value, SkillResultType wanted = SkillResultNone);
	bool hasStarted(SkillResultType) const;  // by the last doTrigger()

	void createHandSkill();                 // all that the player starts are his at once
	const InfoSkill* getHandSkill() const;  // the first of them, null for none

	void onUpdate(float dt);
	void reset() { _triggers.clear(); }
	void reset(int skillId);
	void setValid(bool);
	void resetTriggerCondition(SkillConditionsType);
	void resetAllTriggerCondition();

	const SkillOwnerData& getSkillOwnerData() const { return _owner; }
	void setSkillOwnerData(const SkillOwnerData& owner) { _owner = owner; }

private:
	template <class Do>
	void each(const Do&);
	bool fire(DataSkillTrigger&);

	SkillOwnerData _owner;
	std::map<int, DataSkillTrigger> _triggers;  // by skill
	std::vector<int> _started;                  // kinds of skills
};
