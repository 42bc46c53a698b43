// Talents, and what else opens with the city's level. So far only the latter.
#pragma once

#include <map>
#include <string>

struct PlayerLV {
	std::string FunctionId;  // string ids of what opens, joined by ","
};

class MgrTalent {
public:
	bool init();
	const PlayerLV* getPlayerUpgradeByLv(int level) const;  // null: nothing is known of it

private:
	std::map<int, PlayerLV> _levels;
};
