/*
 * Places, draws and animates what a panel holds. Whatever upsets the places marks the panel
 * through layoutLater(), which enters it once in a shared list; layoutAll() works the list off,
 * and draw() catches a panel that is still marked. Subclasses override doLayout(), while the
 * version here only lines the children up as a row. Animations get their time from advance(),
 * which switches itself off once none of them plays.
 */
#include "engine/ui/Layout.h"

#include <algorithm>
#include <utility>

#include "engine/core/Witness.h"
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
	// The list holds bare pointers, so a marked panel has to strike itself out before it goes.
	if (_layoutDue) std::erase(due(), this);
	for (const Ptr<LayoutAnim>& anim : _anims) anim->_root = nullptr;
}

void Layout::row(bool on) {
	_row = on;
	_rowWidths.clear();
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
	if (clipping) painter.clip(box().corners());  // left open for the children
	if (_colour.a > 0) painter.polygon(box().corners(), _colour);
	if (_background) painter.picture(_background, box());
}

// ---- animations

LayoutAnim* Layout::anim(std::string_view name) const {
	const auto found = std::ranges::find(_anims, name, [](const Ptr<LayoutAnim>& anim) { return anim->name(); });
	return found == _anims.end() ? nullptr : found->get();
}

LayoutAnim* Layout::play(std::string_view name, std::function<void()> atEnd) {
	if (LayoutAnim* found = anim(name)) {
		found->play(std::move(atEnd));
		return found;
	}
	missing("such animation", _file + ": " + std::string(name));
	after(0, std::move(atEnd));  // screens close only through these calls
	return nullptr;
}

void Layout::advance(float dt) {
	const std::vector<Ptr<LayoutAnim>> anims = _anims;  // an end call may be the last that is heard of this tree
	for (const Ptr<LayoutAnim>& anim : anims) anim->advance(dt);
	// Asked after the end calls, so that an animation started by one of them keeps the updates on.
	if (std::ranges::none_of(anims, &LayoutAnim::playing, &Ptr<LayoutAnim>::get)) advanceOn(false);
}

void Layout::onExit() {
	Widget::onExit();
	for (const Ptr<LayoutAnim>& anim : _anims) anim->stop();
}

// ---- laying out

void Layout::layoutLater() {
	if (std::exchange(_layoutDue, true)) return;
	due().push_back(this);
}

void Layout::layoutNow() {
	if (std::exchange(_layoutDue, false)) std::erase(due(), this);
	doLayout();
	// A row marks itself again, so the next pass compares the widths anew; that is how it notices
	// a child that changed its size.
	if (_row) layoutLater();
}

void Layout::layoutAll() {
	const std::vector<Ptr<Layout>> now(due().begin(), due().end());
	// Emptied before the work, because rows enter themselves again for the next pass.
	due().clear();
	for (const Ptr<Layout>& layout : now) layout->layoutIfDue();
}

void Layout::doLayout() {
	if (!_row) return;
	std::vector<std::pair<const Node*, float>> widths;
	for (const Ptr<Node>& child : children()) widths.emplace_back(child.get(), child->size().width);
	if (widths == _rowWidths) return;  // whatever moves its children goes on undisturbed
	float x = 0;
	// Widths of 30, 50 and 20 give places at 0, 30 and 80.
	for (const Ptr<Node>& child : children()) {
		putAt(*child, {x, 0});
		x += child->size().width;
	}
	_rowWidths = std::move(widths);
}

void Layout::putAt(Node& child, Vec2 lowerLeft) {
	const Size size = child.size();
	// A child of 40 by 20 with its anchor at 0.5, 0.5 put at {100, 0} gets the position {120, 10}.
	child.pos = lowerLeft + Vec2{child.anchor.x * size.width, child.anchor.y * size.height};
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
