#include "engine/ui/Widget.h"

namespace eng {

void Widget::onTouch(TouchFn function) { _onTouch = std::move(function); }
void Widget::onClick(std::function<void()> function) {
	onTouch([function = std::move(function)](Object*, TouchEventType type) {
		if (type == TouchEventType::ended) function();
	});
}
bool Widget::hit(Vec2 windowPoint) const { return box().contains(toNode(windowPoint)); }
bool Widget::onTouchBegan(Touch*, Event*) { return false; }
void Widget::onTouchMoved(Touch*, Event*) {}
void Widget::onTouchEnded(Touch*, Event*) {}
void Widget::onTouchCancelled(Touch*, Event*) {}
Widget* Widget::fresh() const { return make<Widget>(); }
void Widget::copyFrom(const Widget&) {}
void Widget::tell(TouchEventType type) {
	if (const auto function = _onTouch) function(this, type);
}
Widget* Widget::copy() const { return fresh(); }

}  // namespace eng
