// The player's boss fleet. So far it only asks for it.
#pragma once

struct InfoPVPBoss {
	int name = 0;  // a string id
	int animation = 0;
};

class MgrPVPBoss {
public:
	bool init() { return true; }
	void reqBossList();  // and their chips
	const InfoPVPBoss* getPVPBossInfoById(int) const { return nullptr; }
};
