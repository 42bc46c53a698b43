// What a finger or the mouse does, as layers and widgets hear of it.
#pragma once

#include "engine/core/Geometry.h"

namespace eng {

class Widget;

// ended: lifted inside the widget that took the touch. cancelled: lifted outside, or taken over by a scrolling list.
enum class TouchEventType { began, moved, ended, cancelled };

struct Touch {  // in window coordinates
	Vec2 start, previous, point;
	Vec2 delta() const { return point - previous; }
};

struct Event {};  // nothing is known of it; handlers have it in their signatures

// The new-player guide may veto touches while it runs.
struct Guide {
	virtual ~Guide() = default;
	virtual bool running() = 0;
	virtual bool mayTouch(Widget*) = 0;
	virtual void clicked(Widget*) = 0;
};

}  // namespace eng
