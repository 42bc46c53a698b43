// The gods and the chips from which they are made, as the god screens and the plane groups know them.
#pragma once

#include <map>
#include <string>
#include <utility>
#include <vector>

#include "player/Tech_Effect.h"

class Item;
struct ChipInfo;
struct DB_God_Item;
struct God;
struct InfoItem;

// What stands in the lists of the god screens.
struct ItemObj {
	virtual ~ItemObj() = default;
	int id = 0;
	int kind = 0;  // 1: a divider
};

// A god, or none while its id is 0. The id holds type x 10000 + star x 100 + grade.
class Item_Hero : public ItemObj {
public:
	static Item_Hero FromGodObj(const God&);
	static Item_Hero FromDBGodObj(const DB_God_Item&);  // at level 0

	const DB_God_Item* dbInfo() const;  // null for an unknown god; all that follows is then empty

	std::string name() const;
	std::string explain() const;
	std::string headIcon() const;
	std::string bodyIcon() const;

	int GetGodType() const { return id / 10000; }
	int GetGodStar() const { return id / 100 % 100; }
	int GetGodGarde() const { return id % 100 + extraGrade; }
	int GetGodRare() const;  // 1 to 3
	int MaxLv() const;
	int GetGodSkill(int slot) const;                // of slot 1 to 4; 0 for none
	std::vector<std::string> GetSuiteInfo() const;  // the equipment that goes with the god

	// ---- in a fight
	float HP() const;
	float ATK() const;
	float DEF() const;
	float CRIT() const;
	float RES() const;
	float getFightValue(em_Effect_Comm) const;  // what it adds to its plane group

	// ---- growing
	const DB_God_Item* NextStarHero() const;   // null when there is none
	const DB_God_Item* NextGradeHero() const;  // from grade 4 on its own row, up to grade 8
	// The items to give for the next star by item type: the first free one of each, null where the player has none.
	std::map<int, Item*> GetStarCost() const;
	std::map<int, int> ResForUpdate() const;     // the next level's cost by resource
	std::pair<int, int> ChapForUpGrade() const;  // the next grade's chips: item type id and number

	int level = 0;
	int extraGrade = 0;
	int chipCredit = 0;     // chips that the next grade costs less
	int garrisonGroup = 0;  // plane group 1 to 4; 0 none
	float factor = 0;       // how much of its values counts in that group
	bool owned = false;     // for the god screen

private:
	const DB_God_Item& row() const;  // an empty one for an unknown god
};

class Item_Clip : public ItemObj {
public:
	static Item_Clip FromChipInfo(const ChipInfo&);
	static Item_Clip FromDbObj(const InfoItem&);  // none yet

	std::string cIcon() const;
	std::string name() const;
	std::string explain() const;

	int count = 0;
};
