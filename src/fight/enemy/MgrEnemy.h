// All enemies in a fight. So far it only has its place.
#pragma once

#include "engine/Engine.h"

class MgrEnemy {
public:
	bool init() { return true; }
	void pauseAllEnemyAnimation(bool) {}

	Ptr<Node> _bloodBarTemplate;  // cloned for each enemy that is hit
};
