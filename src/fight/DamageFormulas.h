// Works out the damage of every hit, on both sides. How much of its victim's hit points a hit may take follows from the
// player's force against the force that the stage asks for.
#pragma once

#include <vector>

#include "entities/InfoEnemy.h"

class DataBullet;

// How hard each side may hit, as parts of the victim's hit points.
struct InfoFormulas {
	int type = 0;       // the enemies' quality
	int dalta_lev = 0;  // it counts for gaps between the forces up to this
	struct Range {
		float min = 0, max = 0;
	};
	Range onEnemy, byEnemy, onBoss, byBoss;
	float skill = 0;  // factor of what status effects do
};

// How many shots a class of weapons fires at once, and every how many seconds: at the bullet levels 0 to 3 and in super
// mode.
struct InfoTrajectoryInteval {
	int type = 0;
	int trajectory[5]{};
	float interval[5]{};
};

class DamageFormulas {
public:
	bool init();

	// At least 1. The enemy is who is hit by the player's shots, and who has fired all others; he may be gone.
	int getDamage(DataBullet&, const InfoEnemy&, bool tellCritical, int enemyId) const;
	int calcDamage(DataBullet&, const InfoEnemy&) const;  // before attributes, status effects and luck
	float calcBaseDamage(DataBullet&) const;
	int calcBomDamage() const;
	static int calcModifyDamage(float damage, int hp, InfoFormulas::Range, float share = 1);

	float getSkillFactor(const InfoEnemy&) const;  // how much of what status effects do to hit points counts

	float getBossForces() const;  // the force that the stage asks for, or that of the boss of a raid
	const InfoFormulas* findInfoFormulas(int gap, int quality) const;  // null without any

private:
	int forceGap() const;  // above 0: the player is stronger
	float volleyShare(int bulletRowId) const;

	std::vector<InfoFormulas> _formulas;  // by gap
	std::vector<InfoTrajectoryInteval> _trajectories;
};
