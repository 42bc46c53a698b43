// The player's items. So far it only has its place.
#pragma once

class MgrItem {
public:
	bool init() { return true; }
	void clear() {}  // for another account
};
