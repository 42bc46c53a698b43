// The pause screen of a fight. It stands hidden in every fight, so that a pause needs no loading.
#pragma once

#include "app/scenes/SceneFight.h"

class LayerStop : public ScreenOf<LayerStop, TypeLayerStop> {
public:
	void setShow(bool show);  // holds the fight while it shows

	void onEnter() override;

private:
	void goOn();  // after a countdown
	void giveUp();
	void endCountdown();

	Layout* _root = nullptr;
	Layout* _countdown = nullptr;
	bool _goesOn = false;  // the countdown runs
	unsigned _beeps = 0;   // its sound
	Hold _hold;
};
