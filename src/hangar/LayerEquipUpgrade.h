// Raises the level of equipment. So far nothing creates it.
#pragma once

#include <vector>

#include "app/frame/LayerBase.h"

class LayerEquipUpgrade : public ScreenOf<LayerEquipUpgrade, TypeLayerEquipUpgrade> {
public:
	void fillPanelEquipInfo(int /*itemId*/) {}
	void fillMaterialList(const std::vector<int>& /*ids*/) {}
	void clearMaterialList() {}
	void clearLastSelectedMaterail() {}
	void updatePanelEquipInfo(int /*itemId*/, bool /*animateBar*/) {}
	void playPercentAnimation() {}
	void updateCostMoney() {}
};
