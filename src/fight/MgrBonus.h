// What enemies drop. So far it only has its place.
#pragma once

class MgrBonus {
public:
	bool init() { return true; }
	void onUpdateBegin(float /*dt*/) {}
	void onUpdateCreate(float /*dt*/) {}
	void onUpdateEnd(float /*dt*/) {}
	void resetBonus() {}
};
