// The guild and its galaxy war. So far it only has its place.
#pragma once

class MgrUnion {
public:
	bool init() { return true; }
};
