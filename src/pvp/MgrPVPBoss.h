// The player's boss fleet, and which gods he has ever had. So far it only asks for the fleet, and knows the bosses that the
// content has.
#pragma once

#include <map>
#include <set>

struct InfoPVPBoss {
	int name = 0;  // a string id
	int animation = 0;
	int icon = 0;
};

class MgrPVPBoss {
public:
	bool init();
	void reqBossList();                                   // and their chips
	const InfoPVPBoss* getPVPBossInfoById(int id) const;  // null: unknown
	int getMaxEnergyStorage() const { return 10000; }     // energy that the player can keep

	// ---- gods that the player has had. The answer to 10851 brings them.
	void addGod(int id) { _godTypes.insert(id / 10000); }
	bool findIHaveGodId(int type) const { return _godTypes.contains(type); }
	void clearAllGetId() { _godTypes.clear(); }

private:
	std::map<int, InfoPVPBoss> _bosses;
	std::set<int> _godTypes;
};
