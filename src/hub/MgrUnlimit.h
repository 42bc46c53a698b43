// The endless mode. So far it only has its place.
#pragma once

class MgrUnlimit {
public:
	bool init() { return true; }

	int getHelperID() const { return _helper; }  // the friend who flies along; 0: nobody
	void setHelperID(int id) { _helper = id; }
	void setHelperIconID(int) {}
	void doFight() {}

private:
	int _helper = 0;
};
