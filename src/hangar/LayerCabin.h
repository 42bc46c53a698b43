// The hangar. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerCabin : public LayerBase {
public:
	LayerCabin() : LayerBase(TypeLayerCabin) {}
	void updatePlayerInfo() {}
};
