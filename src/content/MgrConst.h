// Tuning values. So far it only has its place.
#pragma once

class MgrConst {
public:
	bool init() { return true; }
};
