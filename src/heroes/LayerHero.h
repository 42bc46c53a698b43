// The gods: raises them, and stations them in the plane groups. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerHero : public ScreenOf<LayerHero, TypeLayerHero> {
public:
	// Begins with the list or with one god (0: the group's, or the first). `garrison`: for the current plane group.
	void initEnter(bool /*list*/, bool /*garrison*/, int /*god*/) {}
};
