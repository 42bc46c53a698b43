// Advances equipment to the next tier. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerAssemblyAdvanced : public ScreenOf<LayerAssemblyAdvanced, TypeLayerAssemblyAdvanced> {
public:
	void updatePanelEquipInfo(int /*itemId*/) {}
	void updateCostMoney() {}
	void completeClickAni() {}
	void requestAnswered() {}  // the next one may be sent
};
