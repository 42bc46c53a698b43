// Shows the gods and bosses that can be won. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerCardShow : public ScreenOf<LayerCardShow, TypeLayerCardShow> {
public:
	void showGod(int /*row*/) {}
};
