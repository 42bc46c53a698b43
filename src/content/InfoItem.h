// A type of items: what its items are for, how they grow by their level, and how they look. One row of item_type.
#pragma once

#include <string>

#include "content/DbMgrSqlite.h"

struct InfoItem {
	void read(IdbEnumerator&, int column);  // all but the id, from the column of the name on

	int id = 0;
	int name = 0;               // string id
	int id_item_type_type = 0;  // ResType
	int quality = 0;
	int lev_limit = 0;
	int exp = 0;  // that it gives as material
	int cd = 0;
	int skill = 0;  // of the table item_skill
	int lock = 0;
	int fold = 0;
	float pointup_init = 0, pointup_growth = 0;  // the score multiplier
	float atk_init = 0, atk_growth = 0;
	float hp_init = 0, hp_growth = 0;
	int v_int = 0;
	float v_real = 0;
	int star = 0;
	int icon = 0;
	int dis = 0;         // string id
	int additional = 0;  // badge 1 to 3
	int sell_price = 0, sell_price_growth = 0;
	int type_dis = 0;  // string id
	float dps_init = 0, dps_growth = 0;
	int usebag = 0;          // not 0: takes room in the backpack
	std::string in_section;  // ids of the stages that drop it, joined by ","
	int rare_dis = 0;        // string id
	float defense = 0, defense_growth = 0;
	float crit = 0, crit_growth = 0;
	float toughness = 0, toughness_growth = 0;
	std::string gurad_fighter;
	std::string formulation;  // "item type id,count" joined by "|"
};
