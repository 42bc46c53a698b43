// The heroes. So far it only has its place.
#pragma once

class MgrGod {
public:
	bool init() { return true; }
	void InitStaticData() {}
};
