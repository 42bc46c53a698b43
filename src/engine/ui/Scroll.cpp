#include "engine/ui/Scroll.h"

#include <algorithm>
#include <utility>

namespace eng {
namespace {

constexpr float friction = 3;        // share of its speed that a coasting view loses in a second
constexpr float slowest = 20;        // points a second; slower, it stands
constexpr float pageSeconds = 0.2f;  // for every turn, however far

float heldPercent(float percent) { return percent > 0 ? std::min(percent, 100.f) : 0; }  // not a number: 0

void placeIn(Node& node, Vec2 lowerLeft) {
	const Size size = node.size();
	node.pos = lowerLeft + Vec2{node.anchor.x * size.width, node.anchor.y * size.height};
}

}  // namespace

void DragView::onEnter() {
	Layout::onEnter();
	updateOn(true);
}

// ---- Scroll

bool Scroll::init() {
	_inner = make<Layout>();
	add(_inner);
	return true;
}

Scroll* Scroll::create(Size size) {
	Scroll* scroll = make<Scroll>();
	scroll->setSize(size);
	return scroll;
}

void Scroll::innerSize(Size wanted) {
	const Size own = size(), old = innerSize();
	const Size now{std::max(wanted.width, own.width), std::max(wanted.height, own.height)};
	_inner->setSize(now);
	const Vec2 shift{0, (old.height - now.height) * _inner->scaleY + own.height - std::exchange(_height, own.height)};
	_glide.from += shift;
	_lastPlace += shift;
	moveInner(_inner->pos + shift);
}

Size Scroll::range() const {
	const Size own = size(), inner = innerSize();
	return {std::max(0.f, inner.width * _inner->scaleX - own.width),
	        std::max(0.f, inner.height * _inner->scaleY - own.height)};
}

void Scroll::moveInner(Vec2 to) {
	const Size most = range();
	_inner->pos = {std::clamp(to.x, -most.width, 0.f), std::clamp(to.y, -most.height, 0.f)};
}

Vec2 Scroll::place(Vec2 percent) const {
	const Size most = range();
	return {alongX() ? -most.width * percent.x / 100 : _inner->pos.x,
	        alongY() ? -most.height * (1 - percent.y / 100) : _inner->pos.y};
}

Vec2 Scroll::percent() const {
	const Size most = range();
	return {most.width > 0 ? -100 * _inner->pos.x / most.width : 0,
	        most.height > 0 ? 100 + 100 * _inner->pos.y / most.height : 0};
}

void Scroll::scrollTo(Vec2 percent, float seconds) {
	layoutIfDue();
	_coasting = false;
	percent = {heldPercent(percent.x), heldPercent(percent.y)};
	if (seconds > 0) {
		_glide = {_inner->pos, percent, seconds};
	} else {
		_glide = {};
		moveInner(place(percent));
	}
}

void Scroll::zoom(float scale, Vec2 windowPoint) {
	const Vec2 content = _inner->toNode(windowPoint);
	_inner->setScale(std::max(minZoom, std::min(scale, maxZoom)));
	moveInner(_inner->pos + toNode(windowPoint) - toNode(_inner->toWindow(content)));
}

void Scroll::update(float dt) {
	DragView::update(dt);
	if (dt <= 0) return;
	if (_dragging) {
		_speed = (_speed + (_inner->pos - _lastPlace) * (1 / dt)) * 0.5f;
		_lastPlace = _inner->pos;
	} else if (_glide.seconds > 0) {
		glide(dt);
	} else if (_coasting) {
		coast(dt);
	}
}

void Scroll::glide(float dt) {
	_glide.at += dt;
	const float rest = std::max(0.f, 1 - _glide.at / _glide.seconds);
	const Vec2 to = place(_glide.percent);
	moveInner(to + (_glide.from - to) * (rest * rest));
	if (rest == 0) _glide = {};
	onScrolled();
}

void Scroll::coast(float dt) {
	const Vec2 before = _inner->pos;
	moveInner(before + _speed * dt);
	_speed = _speed * std::max(0.f, 1 - friction * dt);
	_coasting = _speed.length() > slowest && _inner->pos != before && !_inner->moving();
	onScrolled();
}

void Scroll::fingerDown() {
	DragView::fingerDown();
	_coasting = false;
	_glide = {};
}

void Scroll::fingerUp() {
	DragView::fingerUp();
	if (std::exchange(_dragging, false)) _coasting = _speed.length() > slowest;
}

float Scroll::pull(const Touch& touch) const {
	if (!enabled || !touchEnabled || _locked) return 0;
	const Vec2 way = touch.point - touch.start;
	return Vec2{alongX() ? way.x : 0, alongY() ? way.y : 0}.length();
}

void Scroll::dragged(const Touch& touch) {
	if (!std::exchange(_dragging, true)) {
		_lastPlace = _inner->pos;
		_speed = {};
	}
	_glide = {};
	const Vec2 way = toNode(touch.point) - toNode(touch.previous);
	moveInner(_inner->pos + Vec2{alongX() ? way.x : 0, alongY() ? way.y : 0});
	onScrolled();
}

Widget* Scroll::fresh() const { return make<Scroll>(); }

void Scroll::copyFrom(const Widget& from) {
	DragView::copyFrom(from);
	const auto& scroll = static_cast<const Scroll&>(from);
	scrollsX = scroll.scrollsX;
	scrollsY = scroll.scrollsY;
	minZoom = scroll.minZoom;
	maxZoom = scroll.maxZoom;
	_inner->setScale(scroll._inner->scaleX);
	innerSize(scroll.innerSize());
	_inner->pos = scroll._inner->pos;
}

void Scroll::copyChildren(const Widget& from) {
	for (const Ptr<Node>& child : static_cast<const Scroll&>(from)._inner->children())
		if (const auto* widget = dynamic_cast<const Widget*>(child.get())) _inner->add(widget->clone());
}

// ---- List

List* List::create(Size size) {
	List* list = make<List>();
	list->setSize(size);
	return list;
}

std::vector<List::Row>& List::rows() const {
	std::erase_if(_rows, [this](const Row& row) { return row.widget->parent() != inner(); });
	return _rows;
}

Widget* List::item(int i) const {
	const auto& all = rows();
	return i >= 0 && i < static_cast<int>(all.size()) ? all[i].widget.get() : nullptr;
}

int List::indexOf(const Node* node) const {
	const auto& all = rows();
	const auto found = std::find_if(all.begin(), all.end(), [node](const Row& row) { return row.widget == node; });
	return found == all.end() ? -1 : static_cast<int>(found - all.begin());
}

void List::insert(Widget* widget, int i) {
	if (!widget || indexOf(widget) >= 0) return;
	inner()->add(widget);
	auto& all = rows();
	const auto at = i < 0 || i >= static_cast<int>(all.size()) ? all.end() : all.begin() + i;
	all.insert(at, {widget, {}, false});
	layoutLater();
}

void List::erase(int i) {
	const Ptr<Widget> row = item(i);
	if (!row) return;
	row->removeFromParent();
	layoutLater();
}

void List::clear() {
	const std::vector<Row> all = std::exchange(_rows, {});
	for (const Row& row : all)
		if (row.widget->parent() == inner()) row.widget->removeFromParent();
	layoutLater();
}

void List::doLayout() {
	auto& all = rows();
	float length = all.empty() ? 0 : spacing * static_cast<float>(all.size() - 1);
	for (const Row& row : all) length += horizontal ? row.widget->size().width : row.widget->size().height;
	innerSize(horizontal ? Size{length, size().height} : Size{size().width, length});

	const Size room = innerSize();
	float at = 0;
	for (Row& row : all) {
		const Size own = row.widget->size();
		const Vec2 place = horizontal ? Vec2{at, (room.height - own.height) / 2}
		                              : Vec2{(room.width - own.width) / 2, room.height - at - own.height};
		at += spacing + (horizontal ? own.width : own.height);
		// A row that is sliding in goes on from where it is.
		if (row.placed && row.widget->moving())
			row.widget->pos += place - row.place;
		else
			placeIn(*row.widget, place);
		row.place = place;
		row.placed = true;
	}
}

int List::rowOf(const Widget* touched, Vec2 windowPoint) const {
	for (const Node* node = touched; node && node != this; node = node->parent())
		if (node->parent() == inner()) return indexOf(node);
	const auto& all = rows();
	const auto found = std::find_if(all.begin(), all.end(), [windowPoint](const Row& row) {
		return row.widget->visible && row.widget->hit(windowPoint);
	});
	return found == all.end() ? -1 : static_cast<int>(found - all.begin());
}

void List::touchWithin(Widget* touched, const Touch& touch, TouchEventType type) {
	if (type == TouchEventType::began) {
		const int row = rowOf(touched, touch.point);
		_rowTouched = row >= 0;
		if (!_rowTouched) return;
		_selected = row;
		tellEvent(selectStart);
	} else if (type == TouchEventType::ended && _rowTouched) {
		tellEvent(selectEnd);
	}
}

void List::tellEvent(Ev event) {
	const Ptr<List> held(this);
	const auto handler = _onEvent;
	if (handler) handler(this, event);
}

Widget* List::fresh() const { return make<List>(); }

void List::copyFrom(const Widget& from) {
	Scroll::copyFrom(from);
	const auto& list = static_cast<const List&>(from);
	spacing = list.spacing;
	horizontal = list.horizontal;
}

void List::copyChildren(const Widget& from) {
	for (const Row& row : static_cast<const List&>(from).rows()) insert(row.widget->clone());
}

// ---- Pages

Pages* Pages::create(Size size) {
	Pages* pages = make<Pages>();
	pages->setSize(size);
	return pages;
}

std::vector<Ptr<Widget>>& Pages::pages() const {
	std::erase_if(_pages, [this](const Ptr<Widget>& page) { return page->parent() != this; });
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
	const Ptr<Widget> gone = page(i);
	if (!gone) return;
	gone->hold();  // callers put it in elsewhere
	gone->releaseLater();
	if (auto* list = dynamic_cast<Scroll*>(gone.get())) list->lock(false);
	gone->removeFromParent();
	if (i == _current) {
		_tellDue = false;
		rest();
	}
	_current = std::clamp(_current, 0, std::max(0, count() - 1));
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
	_offset += static_cast<float>(i - _current) * size().width;
	_current = i;
	_speed = std::max(1.f, std::abs(_offset)) / pageSeconds;
	lockPages(true);
	layoutNow();
}

void Pages::update(float dt) {
	DragView::update(dt);
	if (_speed == 0) return;
	const float step = _speed * dt;
	if (std::abs(_offset) > step) {
		_offset -= std::copysign(step, _offset);
		layoutNow();
	} else {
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
	const Ptr<Pages> held(this);
	const auto handler = _onTurned;
	if (handler) handler(this);
}

void Pages::doLayout() {
	const Size own = size();
	int i = 0;
	for (const Ptr<Widget>& page : pages()) {
		if (page->size() != own) page->setSize(own);
		placeIn(*page, {static_cast<float>(i++ - _current) * own.width + _offset, 0});
	}
}

void Pages::lockPages(bool on) {
	for (const Ptr<Widget>& page : pages())
		if (auto* list = dynamic_cast<Scroll*>(page.get())) list->lock(on);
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
	_offset = std::clamp(_offset, _current < count() - 1 ? -width : 0, _current > 0 ? width : 0);
	layoutNow();
}

void Pages::fingerUp() {
	DragView::fingerUp();
	if (!std::exchange(_dragging, false)) return;
	const float enough = size().width / 5;
	const bool next = _offset <= -enough && _current < count() - 1, previous = _offset >= enough && _current > 0;
	turnTo(_current + next - previous, true);
}

Widget* Pages::fresh() const { return make<Pages>(); }

void Pages::copyChildren(const Widget& from) {
	const auto& other = static_cast<const Pages&>(from);
	for (const Ptr<Widget>& page : other.pages()) insert(page->clone());
	jumpTo(other._current);
}

}  // namespace eng
