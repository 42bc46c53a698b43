// Lets the player choose the equipment to raise or advance. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerAssemblyBackPack : public ScreenOf<LayerAssemblyBackPack, TypeLayerAssemblyBackPack> {
public:
	enum Mode { none = -1, upgrade, advance };  // who asks, and gets the item

	void doShow(Mode) {}
	static void select(int /*itemId*/) {}  // ticked the next time; 0: none
};
