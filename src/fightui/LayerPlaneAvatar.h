// The player's current plane outside a fight: it flies in a window of another screen, and shows there how it fires at
// each of its bullet levels.
#pragma once

#include "app/frame/LayerBase.h"
#include "app/utils/IntervalTimer.h"

class LayerPlaneAvatar : public ScreenOf<LayerPlaneAvatar, TypeLayerPlaneAvatar> {
public:
	static Clip* create();  // the window around it, for the caller's panel; empty until doShow()

	void doShow();  // the current group's plane, as it is equipped now; none when a part is missing
	void doHide();  // it and its shots are gone

	void onExit() override;
	void update(float dt) override;

private:
	IntervalTimer _timer{1};
	int _next = 0;  // the bullet level that it will fire
};
