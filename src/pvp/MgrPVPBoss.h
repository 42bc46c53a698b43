// The bosses that the player owns, those of whom he raids, and what the content says of all of them. The server owns the
// fleet; this is the game's copy, from which screens and fights take a boss's might, skills and prices.
#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "net/messages/BossRecords.h"

struct MSG_RESP_QUERY_GODBOSS;

struct InfoPVPBoss {
	int id = 0, type = 0;
	int name = 0;  // a string id, as the hint (how to get it) and the description
	int icon = 0, animation = 0;
	int hint = 0, describe = 0;
	int life = 0, lifeGrowth = 0;  // each growth is added by each level
	int attack = 0, attackGrowth = 0;
	float armor = 0, armorGrowth = 0;
	float crit = 0, critGrowth = 0;
	float toughness = 0, toughnessGrowth = 0;
	int might = 0, mightGrowth = 0;
	int tech = 0;        // its row for a boss without a level; the level takes the place of its last two digits
	int section = 0;     // the stage of the fight against it
	int skills[4] = {};  // shown in its empty slots

	int levelCap() const;  // by its grade
};

struct InfoPVPBossTech {
	int name = 0, describe = 0;  // string ids
};

struct InfoPVPBossSkill {
	int id = 0;
	int name = 0, describe = 0;  // string ids
	int quality = 0;             // 0 to 4
	int icon = 0;
	int might = 0;  // that it adds to its boss
};

struct InfoPVPBossAdvance {
	int next = 0;  // the boss's id afterwards; 0: it has the highest grade
	int gold = 0;
	int chip = 0, chips = 0;  // which item, and how many
};

struct InfoPVPBossUpgrade {
	int energy = 0;  // to leave this level
	int cd = 0;
	float production = 0;  // energy a second that it adds to its planet
	int storage = 0;       // energy that the player can keep
	int base = 0;          // the planet that this level opens; 0: none
};

// A boss with its rows of the content: one that is owned, one that a raid is against, or a mere type, which has no id and
// level 1.
struct DataPVPBoss {
	Boss boss;
	const InfoPVPBoss* info = nullptr;      // never null in what the manager hands out
	const InfoPVPBossTech* tech = nullptr;  // null: it has none

	bool isType() const { return boss.id < 1; }
};

// Pointers to bosses last until the server's next message.
class MgrPVPBoss {
public:
	bool init();
	void clear();  // another player has logged in

	// ---- the content; null when there is no such row
	const InfoPVPBoss* getPVPBossInfoById(int id) const;
	const InfoPVPBossTech* getTechInfoById(int id) const;
	const InfoPVPBossSkill* getPVPBossSkillInf(int id) const;
	const InfoPVPBossAdvance* getBossAdvance(int id) const;
	int getBossAdvancedBossId(int id) const;  // what a boss becomes with its next grade; 0: nothing
	const InfoPVPBossUpgrade* getBossUpgrade(int level) const;
	int getBossSkillUpgradeByLevel(int level) const;  // the energy that a skill's change costs; -1: no such row
	const std::map<int, InfoPVPBoss>& getPVPBossInfoSet() const { return _infos; }

	// ---- the player's bosses, one of each type
	const std::vector<DataPVPBoss>& bosses() const { return _bosses; }
	void addBossData(const Boss&);                        // takes the place of the one of its type
	const DataPVPBoss* isContain(int id) const;           // of the same type; null: he has none
	const DataPVPBoss* getBossById(int id) const;         // of this very grade
	std::vector<int> getUnAvailableBossTypeList() const;  // the types that he lacks

	// The owned boss of this type, or the type itself, as the content has it; null when there is none.
	const DataPVPBoss* getPVPBossData(int id, bool own) const;

	DataPVPBoss describe(const Boss&) const;  // anybody's, with its rows of the content

	// ---- numbers; 0 for null
	int getMightFullByDataPVPBoss(const DataPVPBoss*) const;
	int getMightByDataPVPBoss(const DataPVPBoss*) const;  // as damaged as it is
	int getMightAddOnBySkills(const Boss*) const;
	int getRepairCost(const DataPVPBoss&) const;  // energy
	int getCostEnergy(int energy) const;          // of a level, with the player's effects
	int getMaxEnergyStorage() const;              // energy that the player can keep

	// ---- the bosses of the player who is raided
	const DataPVPBoss* savePVPBossOfOtherPlayer(const Boss&);  // null: there is no such boss
	const DataPVPBoss* getPVPBossOfOtherPlayer(int id) const;  // null: none was saved
	void resetOtherPlayerBossCache() { _others.clear(); }

	// ---- chips
	const std::vector<ChipInfo>& chips() const { return _chips; }
	const ChipInfo* getChipById(int id) const;
	void addBossChip(const ChipInfo&);
	void spendBossChip(const ChipInfo&);
	void clearBossChipList() { _chips.clear(); }

	// ---- gods and bosses that the player has ever had
	void initGodBossData(const MSG_RESP_QUERY_GODBOSS&);
	void addGod(int id) { _godTypes.insert(id / 10000); }
	void addBoss(int id) { _bossTypes.insert(id / 1000); }
	bool findIHaveGodId(int type) const { return _godTypes.contains(type); }
	bool findIHaveBossId(int type) const { return _bossTypes.contains(type); }
	void clearAllGetId();

	// ---- requests
	void reqBossList();                                        // and their chips
	bool reqBossSkillChange(int kind, int bossId, char slot);  // false: it wasn't sent

	void repairGoesOn();  // a second has passed

	int raising = 0;  // whose next level was asked for last

private:
	void readContent();
	std::map<int, InfoPVPBoss> _infos;  // by boss id
	std::map<int, DataPVPBoss> _types;  // by boss id
	std::map<int, InfoPVPBossTech> _techs;
	std::map<int, InfoPVPBossSkill> _skills;
	std::map<int, InfoPVPBossAdvance> _advances;  // by boss id
	std::map<int, InfoPVPBossUpgrade> _upgrades;  // by level
	std::map<int, int> _skillCosts;               // by level

	std::vector<DataPVPBoss> _bosses;    // in the order in which they came
	std::map<int, DataPVPBoss> _others;  // by boss id
	std::vector<ChipInfo> _chips;
	std::set<int> _godTypes, _bossTypes;
};
