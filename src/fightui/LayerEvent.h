// Steers the plane: it moves as the finger does. A long press opens the quick actions.
#pragma once

#include <cstdint>

#include "app/frame/LayerBase.h"

class LayerEvent : public ScreenOf<LayerEvent, TypeLayerEvent> {
public:
	void onEnter() override;
	bool onTouchBegan(Touch*, Event*) override;
	void onTouchMoved(Touch*, Event*) override;
	void onTouchEnded(Touch*, Event*) override;

private:
	bool opensControl() const;  // the finger that goes up now has been down for long

	std::int64_t _pressedAt = 0;  // seconds on the clock
};
