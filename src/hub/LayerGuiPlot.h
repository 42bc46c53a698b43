// The story told during a fight. So far it tells none, and whoever waits for it goes on at once.
#pragma once

#include <functional>

#include "app/frame/LayerBase.h"

class LayerGuiPlot : public ScreenOf<LayerGuiPlot, TypeLayerGuiPlot> {
public:
	// 1 before the fight, 2 before its boss, 3 after the victory.
	void doPlot(int /*part*/, const std::function<void()>& done) { done(); }
};
