// The settings. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerSetting : public ScreenOf<LayerSetting, TypeLayerSetting> {
public:
	void initBindAccount(int /*1 the account is bound, 0 it isn't, -1 as it is stored*/) {}
};
