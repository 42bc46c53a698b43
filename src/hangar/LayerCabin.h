// The hangar. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerCabin : public ScreenOf<LayerCabin, TypeLayerCabin> {
public:
	void updatePlayerInfo() {}
};
