// The hangar. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerCabin : public ScreenOf<LayerCabin, TypeLayerCabin> {
public:
	void initEnter(int /*from where: 0 as last time, 1 the hub, 2 the stage map*/) {}
	void updatePlayerInfo() {}
};
