// The endless mode. So far it only has its place, and buys what a fight sells.
#pragma once

#include <cstdint>
#include <vector>

class MgrUnlimit {
public:
	bool init() { return true; }
	void postWeekRank() {}  // the way in: shows last week's ranking first

	// Tell the server how a run goes, and that it has ended. The last list holds the points gained in each wave.
	void postUnlimitRoomRank(int /*seconds*/, int /*waves*/, int /*dropBoxes*/, int /*bombsUsed*/,
	                         const std::vector<int>&) {}
	void postQuitUnlimitBattle(int /*seconds*/, int /*waves*/, int /*dropBoxes*/, int /*bombsUsed*/,
	                           const std::vector<int>&) {}
	void postBuyUnlimitProps(int goods);             // a row of the shop
	std::uint32_t getBattleID() const { return 0; }  // as the server numbers the run
	int getHelperID() const { return _helper; }      // the friend who flies along; 0: nobody
	void setHelperID(int id) { _helper = id; }
	void setHelperIconID(int) {}
	void doFight() {}

private:
	int _helper = 0;
};
