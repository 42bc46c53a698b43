#include "engine/ui/Layout.h"

#include <utility>

#include "engine/stage/Painter.h"

namespace eng {
namespace {

// Never destroyed: panels that live as long as the program look here when they go.
std::vector<Layout*>& due() {
	static auto& layouts = *new std::vector<Layout*>;
	return layouts;
}

}  // namespace

Layout* Layout::create(Size size) {
	Layout* layout = make<Layout>();
	layout->setSize(size);
	return layout;
}

Layout::~Layout() {
	if (_layoutDue) std::erase(due(), this);
	for (const Ptr<LayoutAnim>& anim : _anims) anim->_root = nullptr;
}

void Layout::row(bool on) {
	_row = on;
	if (on) layoutLater();
}

void Layout::background(std::string_view path) { _background = path.empty() ? nullptr : pictures::file(path); }

void Layout::setSize(Size size) {
	if (size == this->size()) return;
	Widget::setSize(size);
	onSizeChanged();
	layoutLater();
}

void Layout::draw(Painter& painter) {
	layoutIfDue();
	const Rect own = box();
	const Vec2 corners[] = {{own.x, own.y}, {own.maxX(), own.y}, {own.maxX(), own.maxY()}, {own.x, own.maxY()}};
	if (clipping) painter.clip(corners);  // left open for the children
	if (_colour.a > 0) painter.polygon(corners, _colour);
	if (_background) painter.picture(_background, own);
}

// ---- laying out

void Layout::layoutLater() {
	if (std::exchange(_layoutDue, true)) return;
	due().push_back(this);
}

void Layout::layoutNow() {
	if (std::exchange(_layoutDue, false)) std::erase(due(), this);
	doLayout();
	if (_row) layoutLater();
}

void Layout::layoutAll() {
	const std::vector<Ptr<Layout>> now(due().begin(), due().end());
	for (const Ptr<Layout>& layout : now) layout->layoutIfDue();
}

void Layout::doLayout() {
	if (!_row) return;
	float x = 0;
	for (const Ptr<Node>& child : children()) {
		const Size size = child->size();
		child->pos = {x + child->anchor.x * size.width, child->anchor.y * size.height};
		x += size.width;
	}
}

// ---- copies

Widget* Layout::fresh() const { return make<Layout>(); }

void Layout::copyFrom(const Widget& from) {
	Widget::copyFrom(from);
	const auto& layout = static_cast<const Layout&>(from);
	clipping = layout.clipping;
	_background = layout._background;
	_colour = layout._colour;
	row(layout._row);
}

}  // namespace eng
