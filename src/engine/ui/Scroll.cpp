/*
 * Moves an inner layout, as large as the view or larger, behind the view by drag, coasting or
 * timed glide. Its offset runs from minus range() to 0 on both axes; y points up, so 0 shows the
 * bottom. Moves by finger, clock or code pass through moveInner(), which holds them to that range.
 * update() runs one kind of movement a step: a drag goes before a glide, a glide before coasting.
 * Drags measure the speed that fingerUp() hands to coast().
 */
#include "engine/ui/Scroll.h"

#include <algorithm>
#include <utility>

namespace eng {
namespace {

constexpr float friction = 3;  // share of its speed that a coasting view loses in a second
constexpr float slowest = 20;  // points a second; slower, it stands

float heldPercent(float percent) { return percent > 0 ? std::min(percent, 100.f) : 0; }  // not a number: 0

}  // namespace

bool Scroll::init() {
	_inner = make<Layout>();
	add(_inner);
	return true;
}

Scroll* Scroll::create(Size size) {
	Scroll* scroll = make<Scroll>();
	scroll->setSize(size);
	return scroll;
}

void Scroll::innerSize(Size wanted) {
	const Size own = size(), old = innerSize();
	const Size now{std::max(wanted.width, own.width), std::max(wanted.height, own.height)};
	_inner->setSize(now);
	// Keeps the upper edge still. At scale 1, in a view 400 high, content growing from 1000 to
	// 1200 shifts by -200: the top moves from -600 to -800.
	const Vec2 shift{0, (old.height - now.height) * _inner->scaleY + own.height - std::exchange(_height, own.height)};
	// The remembered places shift along, or a running drag would take the resize for speed.
	_glide.from += shift;
	_lastPlace += shift;
	moveInner(_inner->pos + shift);
}

Size Scroll::range() const {
	const Size own = size(), inner = innerSize();
	// Never below 0, even when the scale makes the content smaller than the view: std::clamp() in
	// moveInner() needs ordered bounds.
	return {std::max(0.f, inner.width * _inner->scaleX - own.width),
	        std::max(0.f, inner.height * _inner->scaleY - own.height)};
}

void Scroll::moveInner(Vec2 to) {
	const Size most = range();
	_inner->pos = {std::clamp(to.x, -most.width, 0.f), std::clamp(to.y, -most.height, 0.f)};
}

Vec2 Scroll::place(Vec2 percent) const {
	const Size most = range();
	// With a range of 600, 25 percent down gives y = -450. An axis that does not scroll keeps its
	// place.
	return {alongX() ? -most.width * percent.x / 100 : _inner->pos.x,
	        alongY() ? -most.height * (1 - percent.y / 100) : _inner->pos.y};
}

Vec2 Scroll::percent() const {
	const Size most = range();
	return {most.width > 0 ? -100 * _inner->pos.x / most.width : 0,
	        most.height > 0 ? 100 + 100 * _inner->pos.y / most.height : 0};
}

void Scroll::scrollTo(Vec2 percent, float seconds) {
	layoutIfDue();
	_coasting = false;
	percent = {heldPercent(percent.x), heldPercent(percent.y)};
	if (seconds > 0) {
		_glide = {_inner->pos, percent, seconds};
	} else {
		_glide = {};
		moveInner(place(percent));
	}
}

void Scroll::zoom(float scale, Vec2 windowPoint) {
	const Vec2 content = _inner->toNode(windowPoint);
	// In this order minZoom wins if the limits cross.
	_inner->setScale(std::max(minZoom, std::min(scale, maxZoom)));
	moveInner(_inner->pos + toNode(windowPoint) - toNode(_inner->toWindow(content)));
}

void Scroll::lock(bool on) {
	_locked = on;
	if (on) _coasting = false;
}

void Scroll::update(float dt) {
	DragView::update(dt);
	if (dt <= 0) return;
	if (_dragging) {
		// Averaging with the old speed smooths jumps, and halves the speed at each step that the
		// finger rests.
		_speed = (_speed + (_inner->pos - _lastPlace) * (1 / dt)) * 0.5f;
		_lastPlace = _inner->pos;
	} else if (_glide.seconds > 0) {
		glide(dt);
	} else if (_coasting) {
		coast(dt);
	}
}

void Scroll::glide(float dt) {
	_glide.at += dt;
	// Squared below, the rest eases out: at half time 0.25 of the way is left.
	const float rest = std::max(0.f, 1 - _glide.at / _glide.seconds);
	const Vec2 to = place(_glide.percent);
	moveInner(to + (_glide.from - to) * (rest * rest));
	if (rest == 0) _glide = {};
	onScrolled();
}

void Scroll::coast(float dt) {
	const Vec2 before = _inner->pos;
	moveInner(before + _speed * dt);
	_speed = _speed * std::max(0.f, 1 - friction * dt);
	_coasting = _speed.length() > slowest && _inner->pos != before && !_inner->moving();
	onScrolled();
}

void Scroll::fingerDown() {
	DragView::fingerDown();
	_coasting = false;
	_glide = {};
}

void Scroll::fingerUp() {
	DragView::fingerUp();
	// A touch that never dragged must not set off the speed of an earlier one.
	if (std::exchange(_dragging, false)) _coasting = _speed.length() > slowest;
}

float Scroll::pull(const Touch& touch) const {
	if (!enabled || !touchEnabled || _locked) return 0;
	const Vec2 way = touch.point - touch.start;
	return Vec2{alongX() ? way.x : 0, alongY() ? way.y : 0}.length();
}

void Scroll::dragged(const Touch& touch) {
	if (_locked) return;
	if (!std::exchange(_dragging, true)) {
		_lastPlace = _inner->pos;
		_speed = {};
	}
	_glide = {};
	const Vec2 way = toNode(touch.point) - toNode(touch.previous);
	moveInner(_inner->pos + Vec2{alongX() ? way.x : 0, alongY() ? way.y : 0});
	onScrolled();
}

Widget* Scroll::fresh() const { return make<Scroll>(); }

void Scroll::copyFrom(const Widget& from) {
	DragView::copyFrom(from);
	const auto& scroll = static_cast<const Scroll&>(from);
	scrollsX = scroll.scrollsX;
	scrollsY = scroll.scrollsY;
	minZoom = scroll.minZoom;
	maxZoom = scroll.maxZoom;
	// The scale comes first because innerSize() reckons with it; the place comes last because
	// innerSize() shifts it.
	_inner->setScale(scroll._inner->scaleX);
	innerSize(scroll.innerSize());
	_inner->pos = scroll._inner->pos;
}

void Scroll::copyChildren(const Widget& from) {
	for (const Ptr<Node>& child : static_cast<const Scroll&>(from)._inner->children())
		if (const auto* widget = dynamic_cast<const Widget*>(child.get())) _inner->add(widget->clone());
}

}  // namespace eng
