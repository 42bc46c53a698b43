// What enemies drop. So far it only has its place.
#pragma once

#include <vector>

struct InfoBonus {
	int id_animation = 0;
};

class MgrBonus {
public:
	const std::vector<InfoBonus>* getSetInfoBonus(int) const { return nullptr; }
	bool init() { return true; }
	void onUpdateBegin(float /*dt*/) {}
	void onUpdateCreate(float /*dt*/) {}
	void onUpdateEnd(float /*dt*/) {}
	void resetBonus() {}
};
