// The daily sign-in. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerSignReward : public LayerBase {
public:
	LayerSignReward() : LayerBase(TypeLayerSignReward) {}
	void onShow(int /*day*/) {}
};
