// The hangar. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerCabin : public ScreenOf<LayerCabin, TypeLayerCabin> {
public:
	void initEnter(int /*from where: 2 is the stage map*/) {}
	void updatePlayerInfo() {}
};
