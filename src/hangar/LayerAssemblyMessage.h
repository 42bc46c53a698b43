// Shows everything about an item. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerAssemblyMessage : public ScreenOf<LayerAssemblyMessage, TypeLayerAssemblyMessage> {
public:
	void updateLockInfo() {}
};
