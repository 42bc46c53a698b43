// Backgrounds of the fights. So far it only has its place.
#pragma once

class MgrMap {
public:
	bool init() { return true; }
};
