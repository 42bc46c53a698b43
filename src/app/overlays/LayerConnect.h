// Keeps all touches away while a request waits for its answer. Closes with the next message from the server, and after
// two seconds at the latest.
#pragma once

#include "app/frame/LayerBase.h"

class LayerConnect : public ScreenOf<LayerConnect, TypeLayerConnect> {
public:
	void onEnter() override;
	bool onTouchBegan(Touch*, Event*) override { return true; }

	void initStaue();  // starts the two seconds
	void closeUI();
};
