// Base of the panels that move under the finger: scroll views, lists, pages. One takes over a touch that began on a
// descendant once that has moved 10 points along its own direction; the descendant hears "cancelled".
#pragma once

#include "engine/ui/Layout.h"

namespace eng {

class DragView : public Layout {
public:
	DragView() { clipping = touchEnabled = true; }
	bool pressed() const { return _fingerDown; }  // by a finger, anywhere inside

	void onEnter() override {
		Layout::onEnter();
		updateOn(true);
	}

	// ---- told by the touch router
	virtual void fingerDown() { _fingerDown = true; }
	virtual void fingerUp() { _fingerDown = false; }
	// That a touch has begun or ended on a widget inside, before the widget hears of it.
	virtual void touchWithin(Widget*, const Touch&, TouchEventType) {}
	// How far the finger has gone in the view's own direction; 0 when the view does not want to move.
	virtual float pull(const Touch&) const = 0;
	virtual void dragged(const Touch&) = 0;

private:
	bool _fingerDown = false;
};

}  // namespace eng
