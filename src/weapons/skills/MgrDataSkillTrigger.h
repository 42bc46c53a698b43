// The skills of one side that wait for something to happen in a fight: each enemy has its own set, all planes of the
// player share one. So far there are none.
#pragma once

// What happens in a fight. The numbers are those of the content's skills.
enum SkillConditionsType : int {
	SkillConditionFightStart = 0,
	SkillConditionFightStart2 = 1,
	SkillConditionHurt = 2,
	SkillConditionHpLow = 3,
	SkillConditionKilledAtOnce = 4,  // by a hit that came at half the hit points or more
	SkillConditionKill = 5,
	SkillConditionTime = 6,
	SkillConditionDamageDone = 7,
	SkillConditionKill2 = 8,
	SkillConditionBossKilled = 9,
	SkillConditionNormalKilled = 10,
	SkillConditionEnemyNear = 11,
	SkillConditionEnemyFar = 12,
	SkillConditionRelived = 13,
	SkillConditionCritical = 14,
	SkillConditionFullHp = 15,
	SkillConditionGodsStart = 21,
	SkillConditionPlaneInFight = 22,
	SkillConditionPlaneLeaves = 23,
	SkillConditionPlaneDead = 24,
	SkillConditionBulletUp = 101,
	SkillConditionSuper = 102,
	SkillConditionShield = 103,
	SkillConditionElectromagnetic = 104,
	SkillConditionKingLight = 105,
};

// What a skill does, where the fight must know it.
enum SkillResultType : int {
	SkillResultNone = 0,
	SkillResultSpecialShield = 27,
	SkillResultSpecialShield2 = 29,
	SkillResultSprint = 201,
	SkillResultChangePlane = 206,
};

struct SkillOwnerData {
	int id = 0;    // the fighter's
	int camp = 0;  // 1 the player's side, 2 an enemy
};

class MgrDataSkillTrigger {
public:
	void addTrigger(int /*skillId*/) {}

	// Offers what happened to each skill that waits for it. True when the answer asked for is given.
	bool doTrigger(SkillConditionsType, int /*value*/, SkillResultType /*wanted*/ = SkillResultNone) { return false; }
	bool hasStarted(SkillResultType) const { return false; }  // by the last doTrigger()

	void onUpdate(float /*dt*/) {}
	void reset() {}
	void reset(int /*skillId*/) {}
	void setValid(bool) {}
	void resetTriggerCondition(SkillConditionsType) {}
	void resetAllTriggerCondition() {}

	const SkillOwnerData& getSkillOwnerData() const { return _owner; }
	void setSkillOwnerData(const SkillOwnerData& owner) { _owner = owner; }

private:
	SkillOwnerData _owner;
};
