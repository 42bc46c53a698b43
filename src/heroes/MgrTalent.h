// Talents, and what else opens with the city's level. So far only the latter.
#pragma once

#include <map>
#include <string>

struct PlayerLV {
	std::string FunctionId;  // string ids of what opens, joined by ","
	int GroupId = 0;         // the plane group that opens one level later; 0: none
};

class MgrTalent {
public:
	bool init();
	const PlayerLV* getPlayerUpgradeByLv(int level) const;  // null: nothing is known of it
	int levelOfGroup(int group) const;                      // from which the plane group may be used

private:
	std::map<int, PlayerLV> _levels;
};
