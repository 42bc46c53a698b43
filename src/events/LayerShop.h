// The shop. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

enum ShopType : int {
	ShopGold = 0,
	ShopEndlessProps = 1,
	ShopDiamonds = 2,
	ShopBombs = 3,
	ShopWebPages = 4,
	ShopEnergy = 5,
	ShopNone = 6
};

class LayerShop : public ScreenOf<LayerShop, TypeLayerShop> {
public:
	void onShow(ShopType) {}
};
