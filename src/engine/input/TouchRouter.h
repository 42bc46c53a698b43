// Brings touches to the layers and widgets that want them, front-most first, and typed text to the focused field.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"
#include "engine/input/Touch.h"

namespace eng {

class Input;
class Layer;
class Node;
class Widget;

class TouchRouter {
public:
	explicit TouchRouter(Guide* guide);
	~TouchRouter();

	// Points in design coordinates from the window's lower left corner.
	void touch(TouchEventType, Vec2 point, int finger = 0);
	void dropTouches(const Node* below = nullptr);  // all, or those on a part that goes: nobody hears their end

	// The node that a touch at this point would reach first, or null: what a script needs to know before it taps.
	// Whoever lets touches through doesn't count.
	Node* target(Vec2 point) const;

	// One touch, one deed: who touches twice at one place means it once, and only what was there at first. So for a moment
	// after a tap that did something, another one there reaches nobody. It may still scroll and steer.
	bool isSecond(const Node& target, Vec2 point) const;
	std::function<bool(const Widget&)> mayRepeat;  // those that one touches several times in a row, as arrows
	void hasActed(Vec2 point);                     // for who does his deed, and then lets the touch through

	void type(std::string_view utf8);
	void deleteBackwards();
	void focus(Input*);  // null: none
	Input* focused() const;

	Guide* guide() const { return _guide; }

private:
	struct Stroke;  // a finger that is down, and who hears of it

	void begin(Vec2 point, int finger);
	void move(Stroke&);
	void end(Stroke&, TouchEventType);
	// True: the search for listeners ends here.
	bool offer(Stroke&, Layer&);
	bool offer(Stroke&, Widget&);
	void takeOver(Stroke&);                         // by a view that scrolls
	bool finish(Stroke&, Widget&, TouchEventType);  // true: it has heard that the finger was lifted inside
	static bool isShield(const Stroke&);            // its taker only keeps touches from what lies below
	bool busy(const Node&) const;                   // with another finger
	bool guideRuns() const { return _guide && _guide->running(); }

	Guide* _guide;
	std::vector<std::shared_ptr<Stroke>> _strokes;
	struct Tap {
		Vec2 point;
		std::int64_t at;       // in steadyMillis()
		bool repeats = false;  // it was on such a widget
	};
	std::optional<Tap> _lastTap;
	Ptr<Object> _focus;
};

}  // namespace eng
