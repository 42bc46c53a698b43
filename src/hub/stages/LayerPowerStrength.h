// Advice on the stage map before a fight for which the plane is too weak: fight all the same, or strengthen it first.
#pragma once

#include "engine/Engine.h"

class DataTollgate;

class LayerPowerStrength {
public:
	void init(Layout& map);

	void show(const DataTollgate&);
	void onHide();

private:
	void onContinue();
	void onPlane();

	Layout* _map = nullptr;
	int _section = 0;  // that waits for the player's answer; 0: none
};
