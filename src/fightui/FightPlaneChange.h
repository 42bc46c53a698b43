// The ring on which the player changes planes in a fight. So far it only has its place.
#pragma once

class FightPlaneChange {
public:
	static inline int _selectPlaneId = 0;  // the plane group last chosen; 0: none in this fight
};
