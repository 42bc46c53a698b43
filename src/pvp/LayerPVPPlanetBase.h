// The player's planets. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerPVPPlanetBase : public ScreenOf<LayerPVPPlanetBase, TypeLayerPVPPlanetBase> {
public:
	void refreshBases() {}
};
