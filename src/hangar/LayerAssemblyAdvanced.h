// Advances equipment to the next tier. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"
#include "content/InfoItem.h"

class LayerAssemblyAdvanced : public ScreenOf<LayerAssemblyAdvanced, TypeLayerAssemblyAdvanced> {
public:
	void initEnter() {}
	void setItemData(int /*itemId*/) {}             // the player's
	void setItemData2(const InfoItem& /*type*/) {}  // which he doesn't own
	void updatePanelEquipInfo(int /*itemId*/) {}
	void updateCostMoney() {}
	void completeClickAni() {}
	void requestAnswered() {}  // the next one may be sent
};
