#include "heroes/MgrTalent.h"

#include "content/readTable.h"

bool MgrTalent::init() {
	_levels.clear();
	readTable("SELECT `id`,`might`,`title`,`FunctionId`,`BaseId`, `GroupId` FROM `player_lv`",
	          [this](int id, IdbEnumerator& row) { readColumns(row, 3, _levels[id].FunctionId); });
	return true;
}

const PlayerLV* MgrTalent::getPlayerUpgradeByLv(int level) const { return findRow(_levels, level); }
