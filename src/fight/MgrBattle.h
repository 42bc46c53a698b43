// The one gate to the running battle. So far it only has its place.
#pragma once

class MgrBattle {
public:
	bool init() { return true; }
	void setTypeBattle(int type) { _type = type; }
	int getTypeBattle() const { return _type; }
	float getBattleScore() const { return 0; }  // factor of the points, when above 1
	void resetDeltaTotalTime() {}
	void setSpecialState(int /*which*/, int /*on*/) {}
	void clearAll() {}

private:
	int _type = 100;
};
