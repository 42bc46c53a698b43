// The scrolling backgrounds of the fights, with their music.
#pragma once

#include <map>
#include <string>

struct InfoMap {
	std::string json;       // the layout's path, "Map/Map_1.json"
	int map_type = 0;       // 2: may be drawn for the endless mode
	int monster_sound = 0;  // sound id of the music
	int boss_sound = 0;     // and of the music while a boss fights
};

class MgrMap {
public:
	bool init();
	const std::string& findById(int id) const;    // the layout's path; empty when missing
	const InfoMap* randInfoMapByEndless() const;  // null when there is none

private:
	std::map<int, InfoMap> _maps;
};
