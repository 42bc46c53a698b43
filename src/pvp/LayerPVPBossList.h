// All bosses. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerPVPBossList : public ScreenOf<LayerPVPBossList, TypeLayerPVPBossList> {
public:
	void renderBossList() {}
};
