// The plane that the player flies in a fight. So far it only has its place.
#pragma once

#include "engine/Engine.h"
#include "weapons/skills/MgrDataSkillTrigger.h"

class DataPlane {
public:
	int getHp() const { return 0; }
	Node* getNode() { return nullptr; }
	bool isSuper() const { return false; }  // in super mode

	static inline MgrDataSkillTrigger _mgrDataSkillTrigger;  // shared by all of the player's planes
};
