#include "engine/ui/Scroll.h"

namespace eng {

bool Scroll::init() {
	_inner = Layout::create();
	add(_inner);
	return true;
}
void Scroll::innerSize(Size size) { _inner->setSize(size); }
Size Scroll::innerSize() const { return _inner->size(); }
void Scroll::scrollTo(Vec2, float) {}
Vec2 Scroll::percent() const { return {}; }
void Scroll::update(float) {}
bool Scroll::wantsStroke(const Touch&) const { return false; }
void Scroll::dragBegan(const Touch&) {}
void Scroll::dragged(const Touch&) {}
void Scroll::dragEnded(const Touch&) {}
Widget* Scroll::fresh() const { return make<Scroll>(); }
void Scroll::copyFrom(const Widget& from) { Layout::copyFrom(from); }
void Scroll::onSizeChanged() {}
void Scroll::moveInner(Vec2) {}

List* List::create(Size size) {
	List* list = make<List>();
	list->setSize(size);
	return list;
}
int List::count() const { return static_cast<int>(inner()->children().size()); }
Widget* List::item(int) const { return nullptr; }
int List::indexOf(const Node*) const { return -1; }
void List::insert(Widget*, int) {}
void List::erase(int) {}
void List::clear() {}
void List::refresh() {}
void List::rowTouched(Widget*, TouchEventType) {}
Widget* List::fresh() const { return make<List>(); }
void List::copyFrom(const Widget& from) { Scroll::copyFrom(from); }
void List::doLayout() {}

Pages* Pages::create(Size size) {
	Pages* pages = make<Pages>();
	pages->setSize(size);
	return pages;
}
Widget* Pages::page(int) const { return nullptr; }
void Pages::insert(Widget*, int) {}
void Pages::erase(int) {}
void Pages::clear() {}
void Pages::scrollTo(int) {}
void Pages::jumpTo(int) {}
void Pages::lockPages(bool) {}
bool Pages::getCurrentVertical() const { return false; }
void Pages::update(float) {}
bool Pages::wantsStroke(const Touch&) const { return false; }
void Pages::dragBegan(const Touch&) {}
void Pages::dragged(const Touch&) {}
void Pages::dragEnded(const Touch&) {}
Widget* Pages::fresh() const { return make<Pages>(); }
void Pages::copyFrom(const Widget& from) { Layout::copyFrom(from); }
void Pages::doLayout() {}

}  // namespace eng
