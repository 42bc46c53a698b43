// The player's items. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerBackpack : public ScreenOf<LayerBackpack, TypeLayerBackpack> {
public:
	void msg_Resp_UseProp(int /*1: items were sold*/) {}
};
