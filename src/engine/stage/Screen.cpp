#include "engine/stage/Screen.h"

namespace eng {

struct Screen::Parts {};

Screen::Screen(bool) {}
Screen::~Screen() = default;
void Screen::view(const std::string&, Size, Size) {}
void Screen::show(SceneRoot*) {}
bool Screen::shot(SceneRoot*, const std::string&) { return false; }
Vec2 Screen::toDesign(Vec2 windowPoint) const { return {windowPoint.x, 1136 - windowPoint.y}; }
Vec2 Screen::fingerToDesign(Vec2 fraction) const { return {fraction.x * 640, (1 - fraction.y) * 1136}; }

}  // namespace eng
