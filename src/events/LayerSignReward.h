// The daily sign-in. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerSignReward : public ScreenOf<LayerSignReward, TypeLayerSignReward> {
public:
	void onShow(int /*day*/) {}
};
