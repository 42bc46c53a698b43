// Activities that run for a while. So far it only has its place.
#pragma once

class MgrActivity {
public:
	bool init() { return true; }
	void setCurrentActivityId(int) {}
	void setActRewardFlag(int) {}  // which rewards of the current activity were taken
};
