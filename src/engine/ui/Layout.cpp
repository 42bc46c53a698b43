#include "engine/ui/Layout.h"

namespace eng {

Layout* Layout::create(Size size) {
	Layout* panel = make<Layout>();
	panel->setSize(size);
	return panel;
}
Layout* Layout::load(std::string_view) { return nullptr; }
void Layout::row(bool on) { _row = on; }
void Layout::background(std::string_view) {}
LayoutAnim* Layout::anim(std::string_view) const { return nullptr; }
LayoutAnim* Layout::play(std::string_view, std::function<void()> atEnd) {
	if (atEnd) after(0, atEnd);
	return nullptr;
}
void Layout::setSize(Size size) {
	Widget::setSize(size);
	onSizeChanged();
}
void Layout::onExit() { Widget::onExit(); }
void Layout::update(float) {}
void Layout::draw(Painter&) {}
Widget* Layout::fresh() const { return make<Layout>(); }
void Layout::copyFrom(const Widget& from) { Widget::copyFrom(from); }
void Layout::doLayout() {}
void Layout::layoutLater() {}
void Layout::layoutNow() {}

}  // namespace eng
