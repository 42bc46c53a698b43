#include "engine/ui/LayoutAnim.h"

namespace eng {

struct LayoutAnim::Track {};

void LayoutAnim::play() {}
void LayoutAnim::play(std::function<void()>) {}
void LayoutAnim::stop() {}
void LayoutAnim::loop(bool on) { _loops = on; }
bool LayoutAnim::playing() const { return _playing; }
float LayoutAnim::seconds() const { return 0; }

}  // namespace eng
