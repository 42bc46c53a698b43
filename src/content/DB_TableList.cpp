/*
 * Fills rows of the content tables by the position of their columns, not by name. The start
 * numbers below count from 0 and must follow the column order of the tables. All tables are read
 * together at the first getInstance() and don't change afterwards.
 */
#include "content/DB_TableList.h"

namespace {

void readTexts(IdbEnumerator* row, int column, std::string (&texts)[VIP_LEVELS]) {
	for (std::string& text : texts) row->getStringAt(column++, text);
}

}  // namespace

const DB_TableList& DB_TableList::getInstance() {
	static const DB_TableList list;
	return list;
}

// The columns that are left out are read by nobody.
void DB_God_Item::fillData(IdbEnumerator* row) {
	readColumns(*row, 0, _id, explain, name, describe, head_icon);
	readColumns(*row, 6, lev_limit, star_cost, grade_cost, skills[0], skills[1], skills[2], skills[3], atk, atk_growth,
	            hp, hp_growth, defense, defense_growth, crit, crit_growth, toughness, toughness_growth);
	readColumns(*row, 30, body_icon, suite, rarity, job_icon);
	readColumns(*row, 35, level_icon);
	readColumns(*row, 37, hint, formulation);
}

void DB_God_Lv_Item::fillData(IdbEnumerator* row) {
	readColumns(*row, 0, _id, explain, cost);
	readTexts(row, 3, refund);
}

void DB_God_Return_Item::fillData(IdbEnumerator* row) {
	readColumns(*row, 0, _id, explain);
	readTexts(row, 2, star_refund);
	// The 11 star texts fill columns 2 to 12, so the grades begin at 13; another VIP_LEVELS would
	// move this start.
	readTexts(row, 13, grade_refund);
}

void DB_God_GroupItem::fillData(IdbEnumerator* row) { readColumns(*row, 0, _id, godStr); }

void DB_Item_Type::fillData(IdbEnumerator* row) {
	readColumns(*row, 0, _id, explain);
	// The row carries two ids, one from each base; read() leaves this one out.
	id = _id;
	read(*row, 2);
}
