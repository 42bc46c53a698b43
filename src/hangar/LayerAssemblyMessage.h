// Shows everything about an item. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"
#include "content/InfoItem.h"

class LayerAssemblyMessage : public ScreenOf<LayerAssemblyMessage, TypeLayerAssemblyMessage> {
public:
	void updateLockInfo() {}
	void showByInfoItem(const InfoItem&, int /*level*/, bool /*can be locked*/) {}
};
