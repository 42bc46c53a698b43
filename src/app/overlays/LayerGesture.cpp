#include "app/overlays/LayerGesture.h"

#include <cmath>
#include <utility>

namespace {

GestureDirection directionOf(Vec2 way) {
	constexpr float swipe = 100, tap = 10;  // points
	if (way.x > swipe) return GestureRight;
	if (way.x < -swipe) return GestureLeft;
	return std::fabs(way.x) < tap && std::fabs(way.y) < tap ? GestureTap : GestureNone;
}

}  // namespace

LayerGesture* LayerGesture::create(Node* parent, OnGesture onGesture, Size size, float x, float y,
                                   bool showBackground) {
	auto* area = make<LayerGesture>();
	area->_onGesture = std::move(onGesture);
	area->setSize(size);
	area->pos = {x, y};
	area->clipping = true;
	area->setTransTouchEnabled(true);
	if (showBackground) {
		Image* background = Image::create("UI/UI_CombatSettle_Bg.png");
		background->anchor = {0, 0};
		area->add(background);
	}
	parent->add(area);
	return area;
}

void LayerGesture::onTouchEnded(Touch* touch, Event* event) {
	Layout::onTouchEnded(touch, event);
	if (const auto tell = _onGesture) tell(directionOf(touch->point - touch->start));
}
