// The exchange panel. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerCompose : public ScreenOf<LayerCompose, TypeLayerCompose> {
public:
	void showFormula(int /*kind*/, int /*exchange*/) {}
};
