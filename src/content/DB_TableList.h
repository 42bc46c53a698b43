// The tables of the gods and the item types as the god screens read them: whole, and column by column in their order.
#pragma once

#include <map>

#include "content/DB_BaseItem.h"
#include "content/InfoItem.h"
#include "content/readTable.h"

// A whole table by id, read when it is created. Of rows with the same id the last one stays.
template <class Row>
class DB_TableContent : public IsqlRead {
public:
	explicit DB_TableContent(const char* sql) { queryContent(sql, *this); }

	const Row* FindItem(int id) const { return findRow(_rows, id); }  // null when missing
	const std::map<int, Row>& all() const { return _rows; }

	void readDbRecords(IdbEnumerator* rows) override {
		while (rows->moveNext()) {
			Row row;
			row.fillData(rows);
			_rows.insert_or_assign(row.getId(), row);
		}
	}

private:
	std::map<int, Row> _rows;
};

// A god at one star and grade.
struct DB_God_Item : DB_BaseItem {
	std::string explain;         // the designer's note
	int name = 0, describe = 0;  // string ids
	int head_icon = 0, body_icon = 0, job_icon = 0, level_icon = 0;
	int lev_limit = 0;
	std::string star_cost;   // item type ids joined by "|"
	std::string grade_cost;  // "item type id,count"
	int skills[4] = {};      // skill ids
	float atk = 0, atk_growth = 0;
	float hp = 0, hp_growth = 0;
	float defense = 0, defense_growth = 0;
	float crit = 0, crit_growth = 0;
	float toughness = 0, toughness_growth = 0;
	std::string suite;        // item type ids of its equipment joined by "|"
	int rarity = 0;           // 1 green, 2 purple, 3 orange
	int hint = 0;             // string id of how to get it
	std::string formulation;  // "item type id,count" joined by "|"

	void fillData(IdbEnumerator*) override;
};

constexpr int VIP_LEVELS = 11;  // 0 to 10

// What a god's next level costs, and what a god of this level gives back, by VIP level.
struct DB_God_Lv_Item : DB_BaseItem {
	std::string explain;
	std::string cost;  // "resource kind,amount" joined by "|"
	std::string refund[VIP_LEVELS];

	void fillData(IdbEnumerator*) override;
};

// What a god gives back for its stars and grades, by VIP level.
struct DB_God_Return_Item : DB_BaseItem {
	std::string explain;
	std::string star_refund[VIP_LEVELS];
	std::string grade_refund[VIP_LEVELS];

	void fillData(IdbEnumerator*) override;
};

// Gods whose chips can be exchanged for one another.
struct DB_God_GroupItem : DB_BaseItem {
	std::string godStr;  // god types joined by ","

	void fillData(IdbEnumerator*) override;
};

struct DB_Item_Type : DB_BaseItem, InfoItem {
	std::string explain;  // the designer's note

	void fillData(IdbEnumerator*) override;
};

class DB_TableList {
public:
	static const DB_TableList& getInstance();  // reads the tables at the first call

	const DB_TableContent<DB_God_Item> gods{"select * from god"};
	const DB_TableContent<DB_God_Lv_Item> godLevels{"select * from god_lv"};
	const DB_TableContent<DB_God_Return_Item> godReturns{"select * from god_return"};
	const DB_TableContent<DB_God_GroupItem> godGroups{"select groupId, godStr from god_group"};
	const DB_TableContent<DB_Item_Type> itemTypes{"select * from item_type"};

private:
	DB_TableList() = default;
};
