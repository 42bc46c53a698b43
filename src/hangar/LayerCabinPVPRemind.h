// Stands over the hangar as long as the group that it shows lacks a part, and can't fly.
#pragma once

#include "app/frame/LayerBase.h"

class LayerCabinPVPRemind : public ScreenOf<LayerCabinPVPRemind, TypeLayerCabinPVPRemind> {
public:
	void onEnter() override {
		LayerBase::onEnter();
		addLayout("UI_CabinPVPRemind.json", 1000);
	}
};
