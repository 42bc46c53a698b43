// An area that tells swipes from taps. Whatever lies below still gets the touches.
#pragma once

#include <functional>

#include "engine/Engine.h"

enum GestureDirection : int { GestureNone = 0, GestureLeft = 1, GestureRight = 2, GestureTap = 3 };

class LayerGesture : public Layout {
public:
	using OnGesture = std::function<void(GestureDirection)>;

	// On `parent`, with its lower left corner at x, y. Tells each stroke that begins and ends inside.
	static LayerGesture* create(Node* parent, OnGesture, Size, float x, float y, bool showBackground);

	void setTransTouchEnabled(bool on) { passTouches(on); }

	void onTouchEnded(Touch*, Event*) override;

private:
	OnGesture _onGesture;
};
