/*
 * Loads the maps, turns their names into layout paths and reports layouts that have no file.
 * Look-ups then go by id, or by chance among the endless maps.
 */
#include "content/MgrMap.h"

#include <vector>

#include "app/Global.h"
#include "app/utils/checkFileIsExist.h"
#include "app/utils/getRand.h"
#include "content/MgrString.h"
#include "content/readTable.h"

bool MgrMap::init() {
	readTable("SELECT `id`,`json`,`map_type`,`monster_sound`,`boss_sound` FROM `map`",
	          [this](int id, IdbEnumerator& row) {
		          InfoMap& map = _maps[id];
		          readColumns(row, 1, map.json, map.map_type, map.monster_sound, map.boss_sound);
		          // "Map_1" becomes "Map/Map_1.json"; the check below needs the full path.
		          map.json = DIR_MAP + map.json + ".json";
	          });
	for (const auto& [id, map] : _maps)
		checkFileIsExist(
		    "Note : The map file does not exist, please check the configuration planners! \n"
		    " database : Map\nId : %d\nfile : %s",
		    id, map.json);
	// True even when the table could not be read, which readTable has logged; a map not found
	// gives an empty path.
	return true;
}

const std::string& MgrMap::findById(int id) const {
	const InfoMap* map = findRow(_maps, id);
	return map ? map->json : STR_EMPTY;
}

const InfoMap* MgrMap::randInfoMapByEndless() const {
	std::vector<const InfoMap*> endless;
	// The pointers stay valid after the return, because they point at the entries of _maps and not
	// at copies.
	for (const auto& [id, map] : _maps)
		if (map.map_type == 2) endless.push_back(&map);
	return endless.empty() ? nullptr : endless[getRandRge(0, static_cast<int>(endless.size()))];
}
