// The hub's busy sign. It stands there all the time; whoever waits shows it and hides it again.
#pragma once

#include "app/frame/LayerBase.h"

class LayerBusy : public ScreenOf<LayerBusy, TypeLayerBusy> {
public:
	static void show(bool);  // where the running scene has one
	void onEnter() override;
};
