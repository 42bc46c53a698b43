// The daily sign-in. So far nothing creates it.
#pragma once

#include "app/LayerBase.h"

class LayerSignReward : public LayerBase {
public:
	LayerSignReward() : LayerBase(TypeLayerSignReward) {}
	void onShow(int /*day*/) {}
};
