// Talents. So far it only has its place.
#pragma once

class MgrTalent {
public:
	bool init() { return true; }
};
