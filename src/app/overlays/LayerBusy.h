// The hub's busy sign. It stands there all the time; whoever waits shows it and hides it again.
#pragma once

#include "app/frame/LayerBase.h"

class LayerBusy : public LayerBase {
public:
	LayerBusy() : LayerBase(TypeLayerBusy) {}
	static LayerBusy* create() { return make<LayerBusy>(); }
	void onEnter() override;
};
