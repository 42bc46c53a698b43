#include "engine/stage/Lettering.h"

namespace eng {

Size Lettering::size() const { return box; }
void Lettering::draw(Painter&, Vec2, RGBA) const {}

}  // namespace eng
