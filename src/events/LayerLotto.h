// The lottery. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerLotto : public LayerBase {
public:
	LayerLotto() : LayerBase(TypeLayerLotto) {}
	void resetTime() {}  // of the free draws
};
