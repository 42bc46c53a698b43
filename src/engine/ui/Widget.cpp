/*
 * Hands touches to one handler and makes deep copies. copy() asks fresh() for an empty widget of
 * the same kind, then fills in its fields and its children, so a subclass with fields of its own
 * overrides both fresh() and copyFrom().
 */
#include "engine/ui/Widget.h"

namespace eng {

void Widget::onTouch(TouchFn handler) { _onTouch = std::move(handler); }

// Shares the slot of onTouch(): whichever is set last replaces the other.
void Widget::onClick(std::function<void()> handler) {
	onTouch([handler = std::move(handler)](Object*, TouchEventType type) {
		if (type == TouchEventType::ended && handler) handler();
	});
}

bool Widget::hit(Vec2 windowPoint) const {
	const Matrix place = toWindow();
	// A flat matrix has no inverse, so such a widget is never hit.
	return !place.flat() && box().contains(place.inverse() * windowPoint);
}

bool Widget::onTouchBegan(Touch*, Event*) {
	tell(TouchEventType::began);
	return true;
}

void Widget::onTouchMoved(Touch*, Event*) { tell(TouchEventType::moved); }
void Widget::onTouchEnded(Touch*, Event*) { tell(TouchEventType::ended); }
void Widget::onTouchCancelled(Touch*, Event*) { tell(TouchEventType::cancelled); }

Widget* Widget::copy() const {
	Widget* twin = fresh();
	twin->copyFrom(*this);
	twin->copyChildren(*this);
	return twin;
}

Widget* Widget::fresh() const { return make<Widget>(); }

void Widget::copyFrom(const Widget& from) {
	pos = from.pos;
	anchor = from.anchor;
	scaleX = from.scaleX;
	scaleY = from.scaleY;
	rotation = from.rotation;
	rotX = from.rotX;
	rotY = from.rotY;
	opacity = from.opacity;
	tint = from.tint;
	z = from.z;
	globalZ = from.globalZ;
	tag = from.tag;
	visible = from.visible;
	name = from.name;
	touchEnabled = from.touchEnabled;
	enabled = from.enabled;
	_passes = from._passes;
	// Written directly, since a setSize() override may do more, as PictureWidget's fixes the size.
	_size = from._size;
}

void Widget::copyChildren(const Widget& from) {
	for (const Ptr<Node>& child : from.children())
		if (const auto* widget = dynamic_cast<const Widget*>(child.get())) add(widget->copy());
}

}  // namespace eng
