// Works out the damage of every hit, on both sides. How much a hit may take of its victim's hit points follows from the
// player's force against the force that the stage asks for.
#pragma once

#include <vector>

#include "entities/InfoEnemy.h"

class DataBullet;

// How hard each side may hit, as parts of the victim's hit points.
struct InfoFormulas {
	int type = 0;       // the enemy's quality
	int dalta_lev = 0;  // the row counts for gaps up to this
	struct Range {
		float min = 0, max = 0;
	};
	Range onEnemy, byEnemy, onBoss, byBoss;
	float skill = 0;  // factor of what status effects add
};

// How many shots a weapon fires at once, and how often, by its level.
struct InfoTrajectoryInteval {
	int type = 0;  // its class
	int trajectory[5]{};
	float interval[5]{};
};

class DamageFormulas {
public:
	bool init();

	// At least 1. The enemy is the victim of the player's shots and the owner of all others, and may be gone.
	int getDamage(DataBullet&, const InfoEnemy&, bool tellCritical, int enemyId) const;
	int calcDamage(DataBullet&, const InfoEnemy&) const;  // before attributes, status effects and luck
	float calcBaseDamage(DataBullet&) const;
	int calcBomDamage() const;

	float getBossForces() const;  // the force that the stage asks for, or that of a raid's boss
	const InfoFormulas* findInfoFormulas(int gap, int quality) const;  // null when the content has none

private:
	std::vector<InfoFormulas> _formulas;
	std::vector<InfoTrajectoryInteval> _trajectories;
};
