// What enemies drop. So far it only has its place.
#pragma once

#include <vector>

struct InfoBonus {
	int id_animation = 0;
	int id_sound = 0;
	int v_integer2 = 0;
	float v_float1 = 0;
};

class MgrBonus {
public:
	bool init() { return true; }
	const std::vector<InfoBonus>* getSetInfoBonus(int /*group*/) const { return nullptr; }  // null when missing
	void processWinDone() {}  // all that lies about flies into the plane

	// ---- the steps of a fight's frame
	void onUpdateBegin(float /*dt*/) {}
	void onUpdateCreate(float /*dt*/) {}
	void onUpdateEnd(float /*dt*/) {}
	void resetBonus() {}
};
