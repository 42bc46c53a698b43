// Raises the level of equipment. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerEquipUpgrade : public ScreenOf<LayerEquipUpgrade, TypeLayerEquipUpgrade> {
public:
	void clearMaterialList() {}
	void clearLastSelectedMaterail() {}
	void updatePanelEquipInfo(int /*itemId*/, bool /*animateBar*/) {}
	void playPercentAnimation() {}
	void updateCostMoney() {}
};
