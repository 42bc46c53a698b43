// Base of everything that a layout file can hold: a node that can be touched and copied.
#pragma once

#include <functional>

#include "engine/input/Touch.h"
#include "engine/stage/Node.h"

namespace eng {

using TouchFn = std::function<void(Object* sender, TouchEventType)>;

class Widget : public Node {
public:
	// Off: the touch goes through to what lies below; children keep their own switch.
	bool touchEnabled = false;
	bool enabled = true;  // off: no touches; the look stays

	// The new function replaces the old one. Handlers may remove the widget, replace themselves, close the screen.
	void onTouch(TouchFn);
	void onClick(std::function<void()>);  // lifted inside
	template <class C>
	void onTouch(C* self, void (C::*method)(Object*, TouchEventType)) {
		onTouch([self, method](Object* sender, TouchEventType type) { (self->*method)(sender, type); });
	}
	Vec2 touchStart() const { return _touch.start; }
	Vec2 touchPoint() const { return _touch.point; }

	// Hears of touches without taking them from what lies below; for swipe areas.
	void passTouches(bool on) { _passes = on; }
	bool passesTouches() const { return _passes; }

	// A deep copy without parent, handlers and user data.
	template <class T = Widget>
	T* clone() const {
		return dynamic_cast<T*>(copy());
	}

	// The touch as the router brings it; the base versions call the handler. hit() is the widget's own test, and has
	// been passed when onTouchBegan() is asked; answering false there leaves the touch to what lies below.
	virtual bool hit(Vec2 windowPoint) const;
	virtual bool onTouchBegan(Touch*, Event*);
	virtual void onTouchMoved(Touch*, Event*);
	virtual void onTouchEnded(Touch*, Event*);
	virtual void onTouchCancelled(Touch*, Event*);

protected:
	virtual Widget* fresh() const;              // an empty one of the same kind
	virtual void copyFrom(const Widget& from);  // overrides call the base first
	virtual void copyChildren(const Widget& from);
	Widget* copy() const;
	void tell(TouchEventType type) { callHandler(this, _onTouch, type); }
	bool pressed() const { return _pressed; }  // a finger is down on it, and inside

private:
	friend class TouchRouter;
	Touch _touch;
	TouchFn _onTouch;
	bool _passes = false, _pressed = false;
};

}  // namespace eng
