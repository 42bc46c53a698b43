// Flashes wherever a touch ends in the hub, and leaves the touch to what lies below.
#pragma once

#include "app/frame/LayerBase.h"

class LayerClickEffect : public ScreenOf<LayerClickEffect, TypeLayerClickEffect> {
public:
	void onEnter() override;
	bool onTouchBegan(Touch*, Event*) override { return true; }
	void onTouchEnded(Touch*, Event*) override;

private:
	Skeleton* _flash = nullptr;  // null: the content has none
};
