/*
 * Keeps rows in order, lays them out along one direction and tells a handler about touches in
 * them. The row widgets are children of inner(), while _rows holds their order and places; rows()
 * brings the two together by dropping what is no longer a child there. Inserting and removing only
 * mark the list, and doLayout() later gives the inner area its length and the rows their places.
 */
#include "engine/ui/List.h"

#include <algorithm>
#include <utility>

namespace eng {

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
	// The widget must be a child before it is entered, or the next rows() would throw it out
	// again.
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
	// Taken out first, so that the list is already empty for whatever a removal sets off.
	const std::vector<Row> all = std::exchange(_rows, {});
	for (const Row& row : all)
		if (row.widget->parent() == inner()) row.widget->removeFromParent();
	layoutLater();
}

void List::update(float dt) {
	Scroll::update(dt);
	if (rows().size() != _laidOut) layoutLater();  // a row has removed itself
}

void List::doLayout() {
	auto& all = rows();
	_laidOut = all.size();
	float length = all.empty() ? 0 : spacing * static_cast<float>(all.size() - 1);
	for (const Row& row : all) length += horizontal ? row.widget->size().width : row.widget->size().height;
	innerSize(horizontal ? Size{length, size().height} : Size{size().width, length});

	const Size room = innerSize();
	float at = 0;
	for (Row& row : all) {
		const Size own = row.widget->size();
		// Three rows 40 high with a spacing of 10 need 140 points; in a room that high their lower
		// edges come to 100, 50 and 0, as y grows upwards.
		const Vec2 place = horizontal ? Vec2{at, (room.height - own.height) / 2}
		                              : Vec2{(room.width - own.width) / 2, room.height - at - own.height};
		at += spacing + (horizontal ? own.width : own.height);
		// A row that is sliding in goes on from where it is.
		if (row.placed && row.widget->moving())
			row.widget->pos += place - row.place;
		else
			putAt(*row.widget, place);
		// Kept for the next run, where a moving row is shifted by the difference between its new
		// and old place.
		row.place = place;
		row.placed = true;
	}
}

int List::rowOf(const Widget* touched, Vec2 windowPoint) const {
	// Climbs from the touched widget to the direct child of inner(). A touch on the list itself
	// finds none, and then the point decides.
	for (const Node* node = touched; node && node != this; node = node->parent())
		if (node->parent() == inner()) return indexOf(node);
	const auto& all = rows();
	const auto found = std::find_if(all.begin(), all.end(), [windowPoint](const Row& row) {
		return row.widget->visible && row.widget->hit(windowPoint);
	});
	return found == all.end() ? -1 : static_cast<int>(found - all.begin());
}

void List::touchWithin(Widget* touched, const Touch& touch, TouchEventType type) {
	const int row = rowOf(touched, touch.start);
	if (row < 0) return;
	_selected = row;  // anew at the end: another finger may have touched another row meanwhile
	// Whatever isn't a beginning counts as the end. The index is set first, so that the handler
	// finds it in selected().
	tellEvent(type == TouchEventType::began ? selectStart : selectEnd);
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

}  // namespace eng
