// The pause screen of a fight. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerStop : public ScreenOf<LayerStop, TypeLayerStop> {
public:
	void setShow(bool show) { visible = show; }
};
