// The first screen: shows the game's name while the version is checked. So far it only shows.
#pragma once

#include "app/LayerBase.h"

class LayerCheckGame : public LayerBase {
public:
	LayerCheckGame() : LayerBase(TypeLayerCheck) {}
	static LayerCheckGame* create() { return make<LayerCheckGame>(); }
	void onEnter() override;
};
