// Skills that help the player's side: they give what bonuses give, energy, hit points and lives, also to the planes that
// wait.
#pragma once

#include "weapons/skills/DataSkill.h"

// What a bonus gives, now or when the next plane comes up. Also heals, and takes status effects and shots away.
class DataSkillGetItem : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;
	void onUpdate(float) override;

private:
	void giveToPlane(DataPlane&) const;
	void clearEffects() const;
	void heal() const;

	int _waitGroupId = 0;  // the group whose plane it waits for
};

class DataSkillEnergy : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;
};

// Reaches the plane groups that aren't flying.
class DataSkillHpBuffToAnyPlane : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;
	void onComplete() override;

private:
	std::vector<int> groups() const;  // those that it is for, but for the one that flies
	void strengthen(int group, const DataPlane&) const;
	void heal(int group) const;
};

// Brings its owner back to life.
class DataSkillRelive : public DataSkill {
public:
	using DataSkill::DataSkill;
	void playEffectAndSound() override;
	bool act() override;
	void onEnd() override;
};

// The plane rams its way through the field until the damage that it can do is used up.
class DataSkillSprint : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;

private:
	float damage(const DataPlane&) const;
};
