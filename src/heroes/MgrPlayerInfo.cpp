#include "heroes/MgrPlayerInfo.h"

#include "content/readTable.h"

int MgrPlayerInfo::getPlayerHeadIconID(int head) {
	const PlayerHeadIcon* found = findRow(getAllPlayerIconList(), head);
	return found ? found->icon : 0;
}

const std::map<int, PlayerHeadIcon>& MgrPlayerInfo::getAllPlayerIconList() {
	if (_heads.empty()) {
		readTable("SELECT `id`,`icon` FROM `head`", [this](int id, IdbEnumerator& row) {
			_heads[id].id = id;
			readColumns(row, 1, _heads[id].icon);
		});
	}
	return _heads;
}
