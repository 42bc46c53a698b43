// How planes and bullets look and sound. So far it only has its place.
#pragma once

class MgrLook {
public:
	bool init() { return true; }
};
