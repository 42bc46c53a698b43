#include "heroes/MgrTalent.h"

#include "content/readTable.h"

bool MgrTalent::init() {
	_levels.clear();
	readTable("SELECT `id`,`might`,`title`,`FunctionId`,`BaseId`, `GroupId` FROM `player_lv`",
	          [this](int id, IdbEnumerator& row) {
		          readColumns(row, 3, _levels[id].FunctionId);
		          readColumns(row, 5, _levels[id].GroupId);
	          });
	return true;
}

const PlayerLV* MgrTalent::getPlayerUpgradeByLv(int level) const { return findRow(_levels, level); }

int MgrTalent::levelOfGroup(int group) const {
	int level = 0;
	for (const auto& [id, opens] : _levels)
		if (opens.GroupId == group) level = id + 1;
	return level;
}
