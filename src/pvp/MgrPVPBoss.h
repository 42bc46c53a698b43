// The player's boss fleet. So far it only has its place.
#pragma once

class MgrPVPBoss {
public:
	bool init() { return true; }
};
