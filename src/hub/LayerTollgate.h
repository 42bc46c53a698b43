// The stage map. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerTollgate : public ScreenOf<LayerTollgate, TypeLayerTollgate> {
public:
	void EnterHeroMode() {}
	void EnterNormalMode() {}
	void scrollByChapterID(int) {}
	void doTollgateDelay(int) {}
	void showBuySweepCard(bool) {}
};
