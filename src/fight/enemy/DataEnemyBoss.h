// A boss: opens fire when it has entered, shows its hit points in the display, and may come back in a second form.
#pragma once

#include "fight/enemy/DataEnemy.h"

class DataEnemyBoss : public DataEnemy {
public:
	using DataEnemy::DataEnemy;

	bool dropsBox = false;  // its last form leaves a chest of the endless mode
	bool nextForm = false;  // its second form, which comes where the first one has died

	void setHurtValue(float value) { onHurt(static_cast<int>(value)); }  // of a status effect; below 0 it heals
};
