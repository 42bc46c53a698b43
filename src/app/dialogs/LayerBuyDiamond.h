// Offers the shop to a player without enough diamonds.
#pragma once

#include "app/frame/LayerBase.h"

class LayerBuyDiamond : public ScreenOf<LayerBuyDiamond, TypeLayerBuyDiamond> {
public:
	void onEnter() override;

	void showBuyDiamond();  // on entry; again it comes in anew

private:
	Layout* _root = nullptr;
};
