/*
 * Shows one page at a time and slides to others. _current changes as soon as a turn begins, while
 * _offset says how far the pages still are from their resting places; update() brings it down to
 * 0, then rest() unlocks the pages and the handler hears of the turn. A swipe moves _offset
 * directly through dragged(), and fingerUp() decides which page to turn to.
 */
#include "engine/ui/Pages.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace eng {
namespace {

constexpr float pageSeconds = 0.2f;  // for every turn, however far

void lock(Widget& page, bool on) {
	if (auto* list = dynamic_cast<Scroll*>(&page)) list->lock(on);
}

}  // namespace

Pages* Pages::create(Size size) {
	Pages* pages = make<Pages>();
	pages->setSize(size);
	return pages;
}

std::vector<Ptr<Widget>>& Pages::pages() const {
	std::erase_if(_pages, [this](const Ptr<Widget>& page) {
		if (page->parent() == this) return false;
		// A page may leave in the middle of a turn and would otherwise stay locked.
		lock(*page, false);
		return true;
	});
	return _pages;
}

Widget* Pages::page(int i) const {
	const auto& all = pages();
	return i >= 0 && i < static_cast<int>(all.size()) ? all[i].get() : nullptr;
}

void Pages::insert(Widget* page, int i) {
	auto& all = pages();
	if (!page || std::find(all.begin(), all.end(), page) != all.end()) return;
	add(page);
	all.insert(i < 0 || i >= static_cast<int>(all.size()) ? all.end() : all.begin() + i, page);
	layoutNow();
}

void Pages::erase(int i) {
	Widget* const gone = page(i);
	if (!gone) return;
	gone->removeFromParent();
	if (i == _current) {
		_tellDue = false;
		rest();
	}
	layoutNow();
}

void Pages::clear() {
	while (count() > 0) eraseLast();
}

void Pages::scrollTo(int i) {
	if (page(i) && i != _current) turnTo(i, false);
}

void Pages::jumpTo(int i) {
	if (!page(i)) return;
	_current = i;
	_byTouch = _tellDue = false;
	rest();
}

void Pages::turnTo(int i, bool byTouch) {
	if (i != _current) {
		_byTouch = byTouch;
		_tellDue = true;
	}
	// Makes up for the new index, so that nothing jumps: from rest on page 1 to page 3 at a width
	// of 300, the offset becomes 600 and page 1 still stands at 0.
	_offset += static_cast<float>(i - _current) * size().width;
	_current = i;
	// 600 points give 3000 a second. At least 1 point counts, since with a speed of 0 update()
	// would not get to rest().
	_speed = std::max(1.f, std::abs(_offset)) / pageSeconds;
	lockPages(true);
	layoutNow();
}

void Pages::update(float dt) {
	DragView::update(dt);
	if (pages().size() != _laidOut) layoutNow();  // a page has removed itself
	if (_speed == 0) return;
	const float step = _speed * dt;
	if (std::abs(_offset) > step) {
		_offset -= std::copysign(step, _offset);
		layoutNow();
	} else {
		// Comes to rest before the handler runs, so that the handler can start another turn.
		rest();
		tellTurned();
	}
}

void Pages::rest() {
	_offset = _speed = 0;
	lockPages(false);
	layoutNow();
}

void Pages::tellTurned() {
	if (!std::exchange(_tellDue, false)) return;
	callHandler(this, _onTurned);
}

void Pages::doLayout() {
	const Size own = size();
	const auto& all = pages();
	_laidOut = all.size();
	_current = std::clamp(_current, 0, std::max(0, count() - 1));
	int i = 0;
	for (const Ptr<Widget>& page : all) {
		if (page->size() != own) page->setSize(own);
		putAt(*page, {static_cast<float>(i++ - _current) * own.width + _offset, 0});
	}
}

void Pages::lockPages(bool on) {
	for (const Ptr<Widget>& page : pages()) lock(*page, on);
}

bool Pages::getCurrentVertical() const {
	const auto* list = dynamic_cast<const Scroll*>(page(_current));
	return list && list->alongY() && list->onTheMove();
}

float Pages::pull(const Touch& touch) const {
	if (!enabled || !touchEnabled || count() < 2 || getCurrentVertical()) return 0;
	return std::abs(touch.point.x - touch.start.x);
}

void Pages::dragged(const Touch& touch) {
	if (!std::exchange(_dragging, true)) {
		_speed = 0;
		lockPages(true);
		tellTurned();  // a turn that this swipe interrupts
	}
	const float width = size().width;
	_offset += toNode(touch.point).x - toNode(touch.previous).x;
	// The next page comes in with a negative offset. On the first of several pages 300 wide the
	// range is -300 to 0, on the last 0 to 300.
	_offset = std::clamp(_offset, _current < count() - 1 ? -width : 0, _current > 0 ? width : 0);
	layoutNow();
}

void Pages::fingerUp() {
	DragView::fingerUp();
	if (!std::exchange(_dragging, false)) return;
	const float enough = size().width / 5;
	const bool next = _offset <= -enough && _current < count() - 1, previous = _offset >= enough && _current > 0;
	// At 300 wide, 60 points are enough: -70 turns to the next page, whose offset starts at 230. A
	// shorter swipe turns to the same page, which slides back without a message.
	turnTo(_current + next - previous, true);
}

Widget* Pages::fresh() const { return make<Pages>(); }

void Pages::copyChildren(const Widget& from) {
	const auto& other = static_cast<const Pages&>(from);
	for (const Ptr<Widget>& page : other.pages()) insert(page->clone());
	// The copy starts at rest on the same page, with no turn told.
	jumpTo(other._current);
}

}  // namespace eng
