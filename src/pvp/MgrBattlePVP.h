// Raids on other players' planet bases. So far it only has its place.
#pragma once

class MgrBattlePVP {
public:
	bool init() { return true; }
	void doFight() {}
};
