// The endless mode. So far it only has its place.
#pragma once

class MgrUnlimit {
public:
	bool init() { return true; }
};
