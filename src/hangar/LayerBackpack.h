// The player's items. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerBackpack : public ScreenOf<LayerBackpack, TypeLayerBackpack> {
public:
	void setTabResourcesOnce(int /*slot of the hangar, from 1*/) {}  // only what fits there
	void initEnter() {}
	void changeEquipLockStatue(int /*row*/, bool /*locked*/) {}
	void msg_Resp_UseProp(int /*1: items were sold*/) {}
};
