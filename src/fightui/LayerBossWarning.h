// Announces a boss. So far it shows nothing, and whoever waits for it goes on at once.
#pragma once

#include <functional>

#include "app/frame/LayerBase.h"

class LayerBossWarning : public ScreenOf<LayerBossWarning, TypeLayerBossWarning> {
public:
	void doShow(const std::function<void()>& done) { done(); }
};
