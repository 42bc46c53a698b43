// Talents, and what else opens with the city's level.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "net/messages/TalentRecords.h"

struct TalentData {
	int id = 0;
	int playerLevel = 0;  // king level that it needs
	std::string preTech;  // "talent id,level" that it needs first; empty: none
	std::string levels;   // an entry for each level joined by "|": "effect,value,any"
	int name = 0;         // string id
	int icon = 0;
	int desc = 0;     // string id of a text with one number, the value
	int tab = 0;      // 1 or 2
	int percent = 0;  // not 0: the values are tenths
};

struct PlayerLV {
	int id = 0;              // the level
	std::string FunctionId;  // string ids of what opens, joined by ","
	int BaseId = 0;          // the planet base that opens one level later; 0: none
	int GroupId = 0;         // the plane group that opens one level later; 0: none
};

class MgrTalent {
public:
	bool init();
	void forget();  // another player has logged in

	// ---- talents. The answer to any operation brings the player's state of all, and updates an open screen.
	bool ReqTalent(MSG_REQ_POTENTIAL::Operation, int talent = 0);  // false: it wasn't sent
	void RespTalent(const MSG_RESP_POTENTIAL&);
	const TalentData* getTalentDataById(int id) const;                       // null when missing
	std::vector<const TalentData*> getTalentDataByClassType(int tab) const;  // by id
	const PotentialInfo* getInfoData(int id) const;                          // null: the player cannot learn it yet
	bool hasLearned() const;                                                 // any of them
	bool knowsStates() const { return !_states.empty(); }
	int getCurrentKingLevel() const { return _kingLevel; }
	int stars() const { return _stars; }  // that can still be spent

	// ---- what opens with the city's level
	const PlayerLV* getPlayerUpgradeByLv(int level) const;     // null: nothing is known of it
	const PlayerLV* getPlayerUpgradeByBaseId(int base) const;  // the lowest level that names it, or null
	int levelOfGroup(int group) const;                         // from which the plane group may be used

private:
	std::map<int, TalentData> _talents;
	std::map<int, PlayerLV> _levels;
	std::vector<PotentialInfo> _states;
	int _kingLevel = 0, _stars = 0;
};
