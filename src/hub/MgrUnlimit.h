// The endless mode. So far it only has its place.
#pragma once

#include <vector>

class MgrUnlimit {
public:
	bool init() { return true; }

	// Tell the server how a run goes, and that it has ended. The last list holds the points gained in each wave.
	void postUnlimitRoomRank(int /*seconds*/, int /*waves*/, int /*dropBoxes*/, int /*bombsUsed*/,
	                         const std::vector<int>&) {}
	void postQuitUnlimitBattle(int /*seconds*/, int /*waves*/, int /*dropBoxes*/, int /*bombsUsed*/,
	                           const std::vector<int>&) {}
	int getHelperID() const { return _helper; }  // the friend who flies along; 0: nobody
	void setHelperID(int id) { _helper = id; }
	void setHelperIconID(int) {}
	void doFight() {}

private:
	int _helper = 0;
};
