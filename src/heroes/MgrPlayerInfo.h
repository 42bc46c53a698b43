// Other players' profiles, and the pictures that players choose as their heads. So far only the heads.
#pragma once

#include <map>

// A head that a player can choose.
struct PlayerHeadIcon {
	int id = 0;  // the head index, by which the server knows it
	int icon = 0;
};

class MgrPlayerInfo {
public:
	int getPlayerHeadIconID(int head);  // 0 for an unknown one
	const std::map<int, PlayerHeadIcon>& getAllPlayerIconList();

	void postFindPlayerInfo(int /*player*/) {}  // will show his profile

private:
	std::map<int, PlayerHeadIcon> _heads;  // read when they are first asked for
};
