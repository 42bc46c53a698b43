#include "engine/input/TouchRouter.h"

#include <SDL.h>

#include <algorithm>
#include <typeinfo>

#include "engine/core/Clock.h"
#include "engine/stage/Layer.h"
#include "engine/stage/Picture.h"
#include "engine/stage/Stage.h"
#include "engine/ui/DragView.h"
#include "engine/ui/Widgets.h"

namespace eng {

struct TouchRouter::Stroke {
	int finger;
	Touch touch;
	bool over = false;
	bool claimed = false;              // by a layer that keeps it from all below
	bool second = false;               // of a double touch: nobody has taken it
	Ptr<Layer> swiped;                 // would have, and does when it becomes a swipe
	std::vector<Ptr<Node>> listeners;  // layers and widgets that let the touch through, front-most first
	Ptr<Widget> taker;                 // the widget that keeps it from all below
	std::vector<Ptr<DragView>> views;  // around the taker, innermost first, without those under another finger
	Ptr<DragView> dragged;             // the one that has taken over
};

namespace {

constexpr float takeOverPoints = 10;
constexpr std::int64_t doubleTouchMillis = 300;
Event event;

bool isSamePlace(Vec2 a, Vec2 b) {
	constexpr float fingertip = 30;
	return (a - b).length() < fingertip;
}

// Everything visible that may listen, front-most first: the drawing order, backwards.
class FrontToBack {
public:
	explicit FrontToBack(Node* scene) {
		if (scene) collect(*scene, 0);
		std::stable_sort(_found.begin(), _found.end(), [](const Found& a, const Found& b) { return a.z < b.z; });
		std::reverse(_found.begin(), _found.end());
	}

	template <class F>
	void each(F function) const {  // until it answers true
		for (const Found& found : _found)
			if (found.layer ? function(*found.layer) : function(*found.widget)) return;
	}

private:
	struct Found {
		Ptr<Node> held;
		Layer* layer;
		Widget* widget;
		int z;
	};

	void collect(Node& node, int z) {
		if (!node.visible) return;
		if (node.globalZ > 0) z = node.globalZ;
		const std::vector<Node*> children = node.drawingOrder();
		const auto front = std::find_if(children.begin(), children.end(), [](Node* child) { return child->z >= 0; });
		std::for_each(children.begin(), front, [&](Node* child) { collect(*child, z); });
		auto* layer = dynamic_cast<Layer*>(&node);
		auto* widget = dynamic_cast<Widget*>(&node);
		if (layer || widget) _found.push_back({&node, layer, widget, z});
		std::for_each(front, children.end(), [&](Node* child) { collect(*child, z); });
	}

	std::vector<Found> _found;
};

bool insideConvex(const std::vector<Vec2>& corners, Vec2 point) {
	bool left = false, right = false;
	for (std::size_t i = 0; i < corners.size(); ++i) {
		const Vec2 side = corners[(i + 1) % corners.size()] - corners[i], way = point - corners[i];
		const float turn = side.x * way.y - side.y * way.x;
		left |= turn > 0;
		right |= turn < 0;
	}
	return corners.size() > 2 && !(left && right);
}

bool cutAway(const Node& node, Vec2 point) {
	for (const Node* above = node.parent(); above; above = above->parent()) {
		const auto* panel = dynamic_cast<const Layout*>(above);
		if (panel && panel->clipping && !panel->box().contains(panel->toNode(point))) return true;
		const auto* clip = dynamic_cast<const Clip*>(above);
		if (clip && !insideConvex(clip->shape(), clip->toNode(point))) return true;
	}
	return false;
}

bool isBelow(const Node& node, const Node& top) {
	const Node* above = &node;
	while (above && above != &top) above = above->parent();
	return above;
}

bool reaches(const Widget& widget, Vec2 point) { return widget.hit(point) && !cutAway(widget, point); }

// Whoever left the stage or was switched off during a touch hears nothing more of it.
bool listens(const Layer& layer) { return layer.running() && layer.touchOn(); }
bool listens(const Widget& widget) {
	return widget.running() && widget.enabled && (widget.touchEnabled || widget.passesTouches());
}

// All views around a widget, innermost first; also those that another finger already moves.
void tellViews(Widget& touched, const Touch& touch, TouchEventType type) {
	std::vector<Ptr<DragView>> views;
	for (Node* node = &touched; node; node = node->parent())
		if (auto* view = dynamic_cast<DragView*>(node)) views.push_back(view);
	for (const Ptr<DragView>& view : views) view->touchWithin(&touched, touch, type);
}

}  // namespace

TouchRouter::TouchRouter(Guide* guide) : _guide(guide) {}
TouchRouter::~TouchRouter() = default;

// ---- touches

void TouchRouter::touch(TouchEventType type, Vec2 point, int finger) {
	const auto found = std::find_if(_strokes.begin(), _strokes.end(),
	                                [finger](const auto& stroke) { return stroke->finger == finger; });
	const std::shared_ptr<Stroke> stroke = found == _strokes.end() ? nullptr : *found;
	if (stroke && type != TouchEventType::began) {
		stroke->touch.previous = stroke->touch.point;
		stroke->touch.point = point;
	}
	if (stroke && type == TouchEventType::moved) return move(*stroke);
	if (stroke) {
		_strokes.erase(found);
		end(*stroke, type == TouchEventType::ended ? type : TouchEventType::cancelled);
	}
	if (type == TouchEventType::began) begin(point, finger);
}

void TouchRouter::begin(Vec2 point, int finger) {
	const auto stroke = std::make_shared<Stroke>();
	stroke->finger = finger;
	stroke->touch = {point, point, point};
	_strokes.push_back(stroke);
	FrontToBack(Stage::get()->running()).each([&](auto& node) {
		return stroke->over || (listens(node) && node.shown() && offer(*stroke, node));
	});
}

bool TouchRouter::offer(Stroke& stroke, Layer& layer) {
	if (busy(layer)) return layer.swallows();
	if (layer.swallows() && isSecond(layer, stroke.touch.point)) {
		stroke.swiped = &layer;
		return stroke.second = true;
	}
	stroke.listeners.push_back(&layer);
	if (layer.onTouchBegan(&stroke.touch, &event)) return stroke.claimed = layer.swallows();
	std::erase(stroke.listeners, &layer);
	return false;
}

bool TouchRouter::offer(Stroke& stroke, Widget& widget) {
	const bool passes = widget.passesTouches();
	if (!reaches(widget, stroke.touch.point)) return false;
	if (busy(widget)) return !passes;
	if (guideRuns()) {
		if (passes) return false;
		if (isSecond(widget, stroke.touch.point))
			return stroke.second = true;  // the first one may have begun the lesson
		if (!_guide->mayTouch(&widget)) return true;
	}

	if (passes) {
		stroke.listeners.push_back(&widget);
	} else {
		for (Node* node = &widget; node; node = node->parent())
			if (auto* view = dynamic_cast<DragView*>(node); view && !view->pressed()) stroke.views.push_back(view);
		for (const auto& view : std::vector(stroke.views)) view->fingerDown();
		if (isSecond(widget, stroke.touch.point)) return stroke.second = true;
		stroke.taker = &widget;
		tellViews(widget, stroke.touch, TouchEventType::began);
		if (stroke.over || !listens(widget)) return true;
	}
	widget._touch = stroke.touch;
	widget._pressed = true;
	if (widget.onTouchBegan(&stroke.touch, &event)) return !passes;

	widget._pressed = false;
	if (passes) {
		std::erase(stroke.listeners, &widget);
	} else {
		for (const auto& view : std::exchange(stroke.views, {})) view->fingerUp();
		stroke.taker = nullptr;
	}
	return false;
}

void TouchRouter::move(Stroke& stroke) {
	const bool guided = guideRuns();  // then nothing moves under the finger
	if (!guided && !stroke.dragged) takeOver(stroke);
	if (stroke.swiped && !isSamePlace(stroke.touch.start, stroke.touch.point)) {
		const Ptr<Layer> layer = std::exchange(stroke.swiped, nullptr);
		if (listens(*layer) && layer->onTouchBegan(&stroke.touch, &event)) stroke.listeners.push_back(layer.get());
	}

	const auto tell = [&](Widget& widget) {
		if (guided || !listens(widget)) return;
		widget._touch = stroke.touch;
		widget._pressed = reaches(widget, stroke.touch.point);
		widget.onTouchMoved(&stroke.touch, &event);
	};
	for (const Ptr<Node>& node : std::vector(stroke.listeners)) {
		if (stroke.over) return;
		if (auto* widget = dynamic_cast<Widget*>(node.get())) tell(*widget);
		if (auto* layer = dynamic_cast<Layer*>(node.get()); layer && listens(*layer))
			layer->onTouchMoved(&stroke.touch, &event);
	}
	if (const Ptr<Widget> taker = stroke.taker) tell(*taker);
	if (const Ptr<DragView> view = stroke.dragged; view && !guided && !stroke.over && view->running())
		view->dragged(stroke.touch);
}

void TouchRouter::takeOver(Stroke& stroke) {
	float furthest = 0;
	for (const Ptr<DragView>& view : stroke.views) {
		const float pull = view->running() ? view->pull(stroke.touch) : 0;
		if (pull < takeOverPoints || pull <= furthest) continue;
		furthest = pull;
		stroke.dragged = view;
	}
	if (!stroke.dragged) return;
	if (const Ptr<Widget> taker = std::exchange(stroke.taker, nullptr))
		finish(stroke, *taker, TouchEventType::cancelled);
}

bool TouchRouter::isSecond(const Node& target, Vec2 point) const {
	if (!_lastTap || steadyMillis() - _lastTap->at >= doubleTouchMillis || !isSamePlace(point, _lastTap->point))
		return false;
	const auto* widget = dynamic_cast<const Widget*>(&target);
	return !_lastTap->repeats || !widget || !mayRepeat(*widget);
}

bool TouchRouter::isShield(const Stroke& stroke) {
	const Widget& taker = *stroke.taker;
	return typeid(taker) == typeid(Layout) && !taker._onTouch && stroke.views.empty();  // a list hears of its rows
}

void TouchRouter::end(Stroke& stroke, TouchEventType type) {
	const Ptr<Object> focus = _focus;
	for (const Ptr<Node>& node : stroke.listeners) {
		if (auto* widget = dynamic_cast<Widget*>(node.get())) finish(stroke, *widget, type);
		auto* layer = dynamic_cast<Layer*>(node.get());
		if (!layer || !listens(*layer)) continue;
		if (type == TouchEventType::ended)
			layer->onTouchEnded(&stroke.touch, &event);
		else
			layer->onTouchCancelled(&stroke.touch, &event);
	}
	bool acted = stroke.claimed && type == TouchEventType::ended && isSamePlace(stroke.touch.start, stroke.touch.point);
	bool repeats = false;
	if (const Ptr<Widget> taker = stroke.taker) {
		const bool shield = isShield(stroke);
		repeats = mayRepeat && mayRepeat(*taker);
		const bool wentAtOnce =
		    type == TouchEventType::ended && !taker->running();  // its deed was done as the finger came down
		acted = (finish(stroke, *taker, type) || wentAtOnce) && !shield;
	}
	for (const Ptr<DragView>& view : stroke.views) view->fingerUp();
	// A touch elsewhere closes the keyboard, once its handlers have read the field.
	if (focus && focus == _focus && !stroke.second && stroke.taker.get() != focused()) this->focus(nullptr);
	// Last, as a handler that builds a screen takes its time.
	if (acted) _lastTap = Tap{stroke.touch.point, steadyMillis(), repeats};
}

bool TouchRouter::finish(Stroke& stroke, Widget& widget, TouchEventType type) {
	widget._pressed = false;
	if (!listens(widget)) return false;
	widget._touch = stroke.touch;
	if (type != TouchEventType::ended || !reaches(widget, stroke.touch.point)) {
		widget.onTouchCancelled(&stroke.touch, &event);
		return false;
	}

	const bool guided = guideRuns();
	if (guided && !_guide->mayTouch(&widget)) return false;
	if (&widget == stroke.taker) tellViews(widget, stroke.touch, type);
	if (!listens(widget)) return false;
	widget.onTouchEnded(&stroke.touch, &event);
	if (guided && guideRuns()) _guide->clicked(&widget);
	return true;
}

void TouchRouter::hasActed(Vec2 point) { _lastTap = Tap{point, steadyMillis()}; }

bool TouchRouter::busy(const Node& node) const {
	return std::any_of(_strokes.begin(), _strokes.end(), [&node](const auto& stroke) {
		const auto& listeners = stroke->listeners;
		return stroke->taker == &node || std::find(listeners.begin(), listeners.end(), &node) != listeners.end();
	});
}

void TouchRouter::dropTouches(const Node* below) {
	for (const auto& stroke : std::vector(_strokes)) {
		if (below && !(stroke->taker && isBelow(*stroke->taker, *below))) continue;
		std::erase(_strokes, stroke);
		stroke->over = true;
		if (stroke->taker) stroke->taker->_pressed = false;
		for (const Ptr<Node>& node : stroke->listeners)
			if (auto* widget = dynamic_cast<Widget*>(node.get())) widget->_pressed = false;
		for (const Ptr<DragView>& view : stroke->views) view->fingerUp();
	}
}

Node* TouchRouter::target(Vec2 point) const {
	Node* target = nullptr;
	const auto takes = [point](const auto& node) {
		if constexpr (std::is_same_v<decltype(node), const Layer&>)
			return node.swallows();
		else
			return !node.passesTouches() && reaches(node, point);
	};
	FrontToBack(Stage::get()->running()).each([&](auto& node) {
		if (listens(node) && takes(std::as_const(node))) target = &node;
		return target != nullptr;
	});
	return target;
}

// ---- keyboard

Input* TouchRouter::focused() const { return static_cast<Input*>(_focus.get()); }

void TouchRouter::focus(Input* input) {
	if (input == _focus) return;
	const Ptr<Input> before = focused(), now = input;
	_focus = input;
	if (input)
		SDL_StartTextInput();
	else
		SDL_StopTextInput();
	if (before && before->running()) before->tellEvent(Input::detached);
	if (now && now == _focus) now->tellEvent(Input::attached);
}

void TouchRouter::type(std::string_view utf8) {
	if (const Ptr<Input> input = focused()) input->insert(utf8);
}

void TouchRouter::deleteBackwards() {
	if (const Ptr<Input> input = focused()) input->deleteBackwards();
}

}  // namespace eng
