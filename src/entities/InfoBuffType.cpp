/*
 * Reads the status effects into a map by id, and works out what a row's num comes to for one
 * fighter and one hit.
 */
#include "entities/InfoBuffType.h"

#include "content/readTable.h"

std::map<int, InfoBuffType> readBuffTypes() {
	const char* sql =
	    "SELECT `id`,`icon`, `name`, `describe`, `efficiency`, `type`, `State_type`,`time_interval`, `Time`, "
	    "`num_type`, `num`, `scope` ,`Remove_type`, `repeat`, `Repeat_num`, `Finish_type`, `finish` FROM `buff_type`";
	std::map<int, InfoBuffType> rows;
	readTable("DbReaderBuffType", sql, [&](int id, IdbEnumerator& columns) {
		InfoBuffType& row = rows[id] = {};
		row.id = id;
		// Columns 1 to 3 and 5 are passed over, so the numbers here must follow the SELECT.
		readColumns(columns, 4, row.efficiency);
		readColumns(columns, 6, row.State_type, row.time_interval, row.Time, row.num_type, row.num, row.scope,
		            row.Remove_type, row.repeat, row.Repeat_num);
	});
	return rows;
}

float InfoBuffType::amount(float own, float hit) const {
	const auto value = static_cast<float>(num);
	switch (num_type) {
		case 1: return value;
		// The sign stays: num -50 with a hit of 2000 gives -100.
		case 2: return value / 1000 * hit;
		case 3: return value / 1000 * own;
		default: return 0;
	}
}
