#include "engine/ui/LayoutAnim.h"

#include "engine/ui/Layout.h"

namespace eng {

struct LayoutAnim::Track {};

void LayoutAnim::play() {}
void LayoutAnim::play(std::function<void()>) {}
void LayoutAnim::stop() {}
void LayoutAnim::loop(bool on) { _loops = on; }
bool LayoutAnim::playing() const { return _playing; }
float LayoutAnim::seconds() const { return 0; }

LayoutAnim* Layout::anim(std::string_view) const { return nullptr; }
LayoutAnim* Layout::play(std::string_view, std::function<void()> atEnd) {
	if (atEnd) after(0, atEnd);
	return nullptr;
}

}  // namespace eng
