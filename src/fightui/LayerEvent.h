// Steers the plane: it moves as the finger does. A long press opens the quick actions.
#pragma once

#include <cstdint>

#include "app/frame/LayerBase.h"

class DataPlane;

class LayerEvent : public ScreenOf<LayerEvent, TypeLayerEvent> {
public:
	static void bringPlaneTo(Vec2 windowPoint);  // under the finger, when the player may steer
	static bool liesOnPlane(Vec2 windowPoint);   // a finger that steers it

	void onEnter() override;
	bool onTouchBegan(Touch*, Event*) override;
	void onTouchMoved(Touch*, Event*) override;
	void onTouchEnded(Touch*, Event*) override;

private:
	static DataPlane* steered();  // null when the player may not steer
	bool opensControl() const;    // the finger that goes up now has been down for long

	std::int64_t _pressedAt = 0;  // seconds on the clock
};
