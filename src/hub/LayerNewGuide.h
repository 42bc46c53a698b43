// The picture of the guide's step over all screens. So far nothing creates it, and so the guide never runs.
#pragma once

#include "app/frame/LayerBase.h"

struct GuideStep;

class LayerNewGuide : public ScreenOf<LayerNewGuide, TypeLayerNewGuide> {
public:
	void doShowStep(const GuideStep&) {}
};
