/*
 * Shows pages side by side, each as large as the view. `_current` is the page to rest at and
 * `_offset` how far the row is from there; doLayout() places the pages from these two. A drag
 * changes the offset, letting go picks a page, and update() brings the offset to 0 and reports
 * `turned`.
 */
#include "app/widgets/DLPageView.h"

#include <algorithm>
#include <cmath>
#include <utility>

void DLPageView::insertPage(Layout* page, int index) {
	// Null, a negative index or a page that is in already changes nothing; an index beyond the end
	// appends.
	if (!page || index < 0 || std::ranges::find(_pages, page, &Ptr<Layout>::get) != _pages.end()) return;
	_pages.insert(_pages.begin() + std::min<std::ptrdiff_t>(index, std::ssize(_pages)), page);
	add(page);
	layoutNow();
}

void DLPageView::removePage(Layout* page) {
	const auto found = std::ranges::find(_pages, page, &Ptr<Layout>::get);
	if (found == _pages.end()) return;
	page->removeFromParent();
	_pages.erase(found);
	// Removing the last of three pages while it is shown moves 2 to 1; with no pages left it is 0.
	_current = std::clamp(_current, 0, std::max(0, static_cast<int>(_pages.size()) - 1));
	layoutNow();
}

Layout* DLPageView::getPage(long index) const {
	return index >= 0 && index < std::ssize(_pages) ? _pages[index].get() : nullptr;
}

// ---- scrolling

void DLPageView::scrollToPage(long index) {
	if (!getPage(index)) return;
	// The offset makes up for the change of `_current`, so nothing jumps: from page 1 to 2 at
	// width 500 it grows by 500, and page 1 still lies where it did.
	_offset += static_cast<float>(index - _current) * size().width;
	// The scroll takes 0.2 seconds, whatever the distance.
	_speed = std::abs(_offset) / 0.2f;
	_current = static_cast<int>(index);
	_scrolling = true;
	layoutNow();
}

void DLPageView::jumpToPage(long index) {
	if (!getPage(index)) return;
	_current = static_cast<int>(index);
	_offset = 0;
	_scrolling = false;
	layoutNow();
}

void DLPageView::onEnter() {
	Layout::onEnter();
	updateOn(true);
}

void DLPageView::update(float dt) {
	Layout::update(dt);
	if (!_scrolling) return;
	const float step = _speed * dt;
	if (std::abs(_offset) > step) {
		_offset -= std::copysign(step, _offset);
		layoutNow();
	} else {
		// What is left is no longer than a step, so the page is put in place exactly, not
		// overshot.
		jumpToPage(_current);
		callHandler(this, _listener, EventType::turned);
	}
}

void DLPageView::doLayout() {
	const Size own = size();
	for (int i = 0; i < std::ssize(_pages); ++i) {
		_pages[i]->setSize(own);
		putAt(*_pages[i], {static_cast<float>(i - _current) * own.width + _offset, 0});
	}
}

// ---- dragging

void DLPageView::onTouchMoved(Touch* touch, Event* event) {
	Layout::onTouchMoved(touch, event);
	// Without pages the lower limit below would exceed the upper one, which std::clamp doesn't
	// allow.
	if (_pages.empty()) return;
	_dragging = true;
	_scrolling = false;
	const float width = size().width, before = static_cast<float>(_current) * width;
	const float after = static_cast<float>(std::ssize(_pages) - 1) * width - before;
	// On the middle one of three pages 500 wide the offset stays within -500 and 500, so the row
	// can't be dragged past its ends.
	_offset = std::clamp(_offset + toNode(touch->point).x - toNode(touch->previous).x, -after, before);
	layoutNow();
}

void DLPageView::onTouchEnded(Touch* touch, Event* event) {
	Layout::onTouchEnded(touch, event);
	letGo();
}

void DLPageView::onTouchCancelled(Touch* touch, Event* event) {
	Layout::onTouchCancelled(touch, event);
	letGo();
}

void DLPageView::letGo() {
	if (!std::exchange(_dragging, false)) return;  // a tap leaves a scroll alone
	const float enough = size().width / 5;
	// At width 500 a drag of 100 turns the page, and a longer one still turns by one only.
	const int turn = _offset <= -enough ? 1 : _offset >= enough ? -1 : 0;
	// At either end there is no neighbour, and the current page scrolls back.
	scrollToPage(getPage(_current + turn) ? _current + turn : _current);
}
