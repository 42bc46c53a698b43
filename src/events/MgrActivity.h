// Activities that run for a while. So far it only has its place.
#pragma once

struct InfoActivity;

class MgrActivity {
public:
	bool init() { return true; }
	const InfoActivity* getCurrentActivity() const { return nullptr; }  // null: none runs
	bool checkRewardNotify(int /*points*/) const { return false; }      // a reward of the current one waits
	void setCurrentActivityId(int) {}
	void setActRewardFlag(int) {}  // which rewards of the current activity were taken
};
