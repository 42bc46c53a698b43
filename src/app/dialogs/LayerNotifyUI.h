// The toast for finished tasks, rewards and skills. So far nothing creates it.
#pragma once

#include <string>

#include "app/frame/LayerBase.h"

class LayerNotifyUI : public LayerBase {
public:
	LayerNotifyUI() : LayerBase(TypeLayerNotifyUI) {}
	void onShow(int /*icon*/, const std::string& /*name*/, const std::string& /*value*/, int /*kind*/) {}
};
