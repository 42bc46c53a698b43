/*
 * Fills an item type from consecutive columns, so the order of the fields here must match the
 * order of the table.
 */
#include "content/InfoItem.h"

#include "content/readTable.h"

// Called with column 2, it reads the name from 2 and the quality from 4.
void InfoItem::read(IdbEnumerator& row, int column) {
	readColumns(row, column, name, id_item_type_type, quality, lev_limit, exp, cd, skill, lock, fold, pointup_init,
	            pointup_growth, atk_init, atk_growth, hp_init, hp_growth, v_int, v_real, star, icon, dis, additional,
	            sell_price, sell_price_growth, type_dis, dps_init, dps_growth, usebag, in_section, rare_dis, defense,
	            defense_growth, crit, crit_growth, toughness, toughness_growth, gurad_fighter, formulation);
}
