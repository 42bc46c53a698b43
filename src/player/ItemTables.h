// What the content tells about items: their types, skills and levels, and what it takes to advance them.
#pragma once

#include <map>

#include "content/InfoItem.h"

// What an item is for.
enum ResType : int {
	ResEquip = 6,
	ResMaterial = 7,
	ResExp = 8,       // material that gives equipment experience
	ResUnlimit = 10,  // used in the endless mode
	ResPilot = 11,
	ResGodChip = 13,
	ResOtherMaterial = 15,
	ResBossChip = 16,
};

// The place of an equipment on its plane: its item type / 100000.
enum EquipType : int { EquipNone = 0, EquipFighter = 3, EquipTurret = 4, EquipArmor = 5, EquipWingman = 6 };

struct InfoItemSkill {
	int id = 0;
	int name = 0, dis = 0;  // string ids
	int id_item_skill_type = 0;
	int id_item_skill_condition = 0;
	float maxlimit = 0, recovery = 0, trigger = 0, duration = 0, addtime = 0;
	float addup = 0, bullet = 0, radius = 0, probability = 0;
};

// What an item type needs to become the next one.
struct InfoItemAddvance {
	struct Material {
		int type = 0;  // item type id; 0 for none
		int num = 0;
	};

	int id = 0;  // the item type
	int level = 0;
	int advanced = 0;  // the type that it becomes
	int cost_money = 0;
	Material materials[5];
};

struct InfoPolit {
	int id = 0;
	int pro_type = 0;
	float property = 0, property_up = 0;
	int exp = 0, skill = 0, skill_exp = 0, lvup_cost = 0, skillup_cost = 0;
};

class ItemTables {
public:
	bool init();  // a table that can't be read stays empty

	// ---- the rows, null when missing
	const InfoItem* queryItemTypeById(int id) const;
	const InfoItemSkill* queryItemSkillById(int id) const;
	const InfoItemAddvance* queryItemAdvanceRequireById(int typeId) const;
	const InfoPolit* queryItemPilotById(int id) const;

	// The item types of a kind, by id; of one slot, or of all.
	std::map<int, const InfoItem*> queryAllItemType(ResType, EquipType) const;
	std::map<int, const InfoItem*> queryItemInfoByType(int resType) const {
		return queryAllItemType(static_cast<ResType>(resType), EquipNone);
	}

	// ---- experience
	int queryItemNextLevelNeedExp(int level) const;   // 0 from the last level on
	long long expOfLevels(int first, int end) const;  // from one level to another
	// Counts in `levels` what the experience pays for, and leaves in `rest` what remains after the last one; both stay
	// when it pays for none. The first level may cost `firstNeed` instead.
	void queryItemCanUpgradeLevelNum(int& levels, int& rest, int level, int exp, int firstNeed) const;

private:
	std::map<int, InfoItem> _types;
	std::map<int, InfoItemSkill> _skills;
	std::map<int, InfoItemAddvance> _advances;
	std::map<int, InfoPolit> _pilots;
	std::map<int, int> _levelExp;
};
