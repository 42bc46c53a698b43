// The quick actions around the plane. So far there are none.
#pragma once

#include "app/frame/LayerBase.h"

class LayerFightControl : public ScreenOf<LayerFightControl, TypeLayerFightControl> {
public:
	void onShowControl() {}
};
