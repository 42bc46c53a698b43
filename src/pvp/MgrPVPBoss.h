// The player's boss fleet. So far it only asks for it.
#pragma once

class MgrPVPBoss {
public:
	bool init() { return true; }
	void reqBossList();  // and their chips
};
