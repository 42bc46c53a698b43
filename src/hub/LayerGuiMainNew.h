// The home city. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerGuiMainNew : public ScreenOf<LayerGuiMainNew, TypeLayerGuiMainNew> {
public:
	void doRefurbishCity() {}           // the server has news of the buildings
	void doRespPirate() {}              // and of the pirates
	void scrollToPage(int /*page*/) {}  // 0 or 1
};
