// Skills whose action is one call into the fight.
#pragma once

#include "weapons/skills/DataSkill.h"

// Only brings status effects.
class DataSkillEmptyEffect : public DataSkill {
public:
	using DataSkill::DataSkill;
};

class DataSkillCallBulletWave : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;
};

class DataSkillCallEnemyGroup : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;
};

class DataSkillKillEnemy : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;
};

class DataSkillSpecialShield : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;
};

// Sweeps the field: hurts all enemies alike, or one after the other until its damage is used up.
class DataSkillSmallNuke : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;
};

class DataSkillChangePlane : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;
};

// From now on the plane's hits bring the skill's status effects, or its kills more points.
class DataSkillOnStartBattle : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;
	void onComplete() override;
};

class DataSkillReplaceBullet : public DataSkill {
public:
	using DataSkill::DataSkill;
	bool act() override;
};
