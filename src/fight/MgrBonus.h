// What enemies drop. So far it only has its place.
#pragma once

class MgrBonus {
public:
	bool init() { return true; }
	void pauseAllBoundsAnimation(bool) {}
};
