// The stage map. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerTollgate : public LayerBase {
public:
	LayerTollgate() : LayerBase(TypeLayerTollgate) {}
	void EnterHeroMode() {}
	void EnterNormalMode() {}
	void scrollByChapterID(int) {}
	void doTollgateDelay(int) {}
};
