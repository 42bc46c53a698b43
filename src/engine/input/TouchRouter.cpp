#include "engine/input/TouchRouter.h"

#include "engine/ui/Widgets.h"

namespace eng {

struct TouchRouter::Stroke {};

TouchRouter::TouchRouter(Guide* guide) : _guide(guide) {}
TouchRouter::~TouchRouter() = default;
void TouchRouter::touch(TouchEventType, Vec2, int) {}
void TouchRouter::dropTouches() {}
Node* TouchRouter::target(Vec2) const { return nullptr; }
void TouchRouter::type(std::string_view) {}
void TouchRouter::deleteBackwards() {}
void TouchRouter::focus(Input* input) { _focus = input; }
Input* TouchRouter::focused() const { return dynamic_cast<Input*>(_focus.get()); }

}  // namespace eng
