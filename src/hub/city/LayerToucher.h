// Takes all touches on the home city and tells them to its screen as taps and swipes.
#pragma once

#include "engine/Engine.h"

enum DirectMove : int { MovedNot = 0, MovedLeft = 1, MovedRight = 2 };

// Payload of "onLayerTouchBegin" and "onLayerTouchMove", which comes when the finger goes up.
struct LayerTouchObj : Object {
	LayerTouchObj(Vec2 point, DirectMove move) : point(point), move(move) {}
	Vec2 point;
	DirectMove move;
};

class LayerToucher : public Layer {
public:
	bool init() override {
		touch(true);
		return Layer::init();
	}
	bool onTouchBegan(Touch* touch, Event*) override {
		LayerTouchObj began(touch->point, MovedNot);
		notice::post("onLayerTouchBegin", &began);
		return true;
	}
	void onTouchEnded(Touch* touch, Event*) override {
		constexpr float swipe = 50;
		const float left = touch->start.x - touch->point.x;
		LayerTouchObj ended(touch->point, std::abs(left) < swipe ? MovedNot : left >= 0 ? MovedLeft : MovedRight);
		notice::post("onLayerTouchMove", &ended);
	}
};
