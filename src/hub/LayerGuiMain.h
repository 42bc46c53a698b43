// The hub's main screen. So far it shows the player and opens the screens that exist.
#pragma once

#include "app/LayerBase.h"

class LayerGuiMain : public LayerBase {
public:
	LayerGuiMain() : LayerBase(TypeLayerGuiMain) {}
	static LayerGuiMain* create() { return make<LayerGuiMain>(); }

	void QuickEnter() {}             // to the stage map
	void doShowGuiMain2Unlimit() {}  // to the endless mode
};
