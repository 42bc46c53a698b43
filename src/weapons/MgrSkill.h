// Skills and what triggers them. So far it only has its place.
#pragma once

class MgrSkill {
public:
	bool init() { return true; }
};
