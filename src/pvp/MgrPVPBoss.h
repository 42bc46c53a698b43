// The player's boss fleet. So far it only asks for it, and knows the bosses that the content has.
#pragma once

#include <map>

struct InfoPVPBoss {
	int name = 0;  // a string id
	int animation = 0;
	int icon = 0;
};

class MgrPVPBoss {
public:
	bool init();
	void reqBossList();                                   // and their chips
	void clearAllGetId() {}                               // whose details were asked for
	const InfoPVPBoss* getPVPBossInfoById(int id) const;  // null: unknown
	int getMaxEnergyStorage() const { return 10000; }     // energy that the player can keep

private:
	std::map<int, InfoPVPBoss> _bosses;
};
