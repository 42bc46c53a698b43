// Lets the player tick the items that are to feed a piece of equipment. So far nothing creates it.
#pragma once

#include <vector>

#include "app/frame/LayerBase.h"

class LayerAssemblyEquipUpgrade : public ScreenOf<LayerAssemblyEquipUpgrade, TypeLayerAssemblyEquipUpgrade> {
public:
	void initEnter(int /*equipmentId*/, std::vector<int> /*candidate ids*/, std::vector<int> /*ticked ids*/) {}
	void refreshAssemblyList(int /*itemId*/) {}  // no candidate any more
};
