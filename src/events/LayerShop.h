// The shop. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"
#include "events/MgrShop.h"

class LayerShop : public ScreenOf<LayerShop, TypeLayerShop> {
public:
	void onShow(ShopType) {}
};
