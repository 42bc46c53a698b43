// Works out where the widgets of a layout lie and how large they are.
#include <algorithm>
#include <cmath>

#include "LayoutText.h"

namespace {

constexpr double beside = 2000;  // where templates are parked, in points from their parent
constexpr double endless = 1e9;

double fontOf(const WidgetText& widget) {
	const auto font = widget.plain.find("font");
	return font == widget.plain.end() ? 24 : std::stod(font->second);
}

// What a widget would like where nothing gives its size; it gets less where there is less.
Point natural(const WidgetText& widget) {
	if (widget.kind == "text") return {endless, std::ceil(fontOf(widget) * 1.4)};
	if (widget.kind == "button") return {240, 72};
	if (widget.kind == "image") return {64, 64};
	if (widget.kind == "tick") return {60, 60};
	if (widget.kind == "input") return {endless, 60};
	if (widget.kind == "bar") return {endless, 24};
	return {endless, endless};
}

// Shares out a length: those with a size keep it, the others take equal parts up to what they like.
std::vector<double> share(double length, const std::vector<std::optional<double>>& given,
                          const std::vector<double>& liked, const std::string& where) {
	std::vector<double> parts(given.size());
	std::vector<size_t> open;
	for (size_t i = 0; i < given.size(); ++i) {
		if (given[i])
			length -= parts[i] = *given[i];
		else
			open.push_back(i);
	}
	if (length < -0.5) fail(where, "what stands in it is " + std::to_string(std::lround(-length)) + " points too long");
	std::sort(open.begin(), open.end(), [&](size_t a, size_t b) { return liked[a] < liked[b]; });
	for (size_t i = 0; i < open.size(); ++i) {
		parts[open[i]] = std::floor(std::min(liked[open[i]], length / static_cast<double>(open.size() - i)));
		length -= parts[open[i]];
	}
	return parts;
}

void place(WidgetText& widget);  // all that is below it

// Puts a child into a cell whose lower left corner and size are given.
void put(WidgetText& child, Point cell, Point size) {
	const Point likes = natural(child);
	if (!child.width) child.width = std::min(likes.x, size.x);
	if (!child.height) child.height = std::min(likes.y, size.y);
	child.place = {cell.x + std::round((size.x - *child.width) / 2), cell.y + std::round((size.y - *child.height) / 2)};
	place(child);
}

// A child that takes no part in the flow lies in its whole parent, or over another widget.
void putFree(WidgetText& child, Point cell, Point size) {
	const auto at = [&](const char* edge) { return child.edges.find(edge) != std::string::npos; };
	if (child.fill || (!child.over.empty() && child.edges.empty())) {
		child.width = child.width.value_or(size.x);
		child.height = child.height.value_or(size.y);
	}
	put(child, cell, size);
	if (at("left")) child.place.x = cell.x;
	if (at("right")) child.place.x = cell.x + size.x - *child.width;
	if (at("bottom")) child.place.y = cell.y;
	if (at("top")) child.place.y = cell.y + size.y - *child.height;
	if (child.at) child.place = *child.at;
	if (child.parked) child.place.x += beside;
}

void flowLine(const WidgetText& widget, const std::vector<WidgetText*>& line, Point room) {
	const bool column = widget.flow == "column";
	const double gaps = widget.gap * static_cast<double>(line.size() - 1);
	std::vector<std::optional<double>> given;
	std::vector<double> liked;
	for (const WidgetText* child : line) {
		given.push_back(column ? child->height : child->width);
		liked.push_back(column ? natural(*child).y : natural(*child).x);
	}
	const std::vector<double> parts = share((column ? room.y : room.x) - gaps, given, liked, widget.where);
	double used = gaps;
	for (double part : parts) used += part;
	// What is left over lies around the whole.
	double at =
	    column ? widget.pad + room.y - std::floor((room.y - used) / 2) : widget.pad + std::floor((room.x - used) / 2);
	for (size_t i = 0; i < line.size(); ++i) {
		if (column) at -= parts[i];
		put(*line[i], column ? Point{widget.pad, at} : Point{at, widget.pad},
		    column ? Point{room.x, parts[i]} : Point{parts[i], room.y});
		at += column ? -widget.gap : parts[i] + widget.gap;
	}
}

void flowGrid(const WidgetText& widget, const std::vector<WidgetText*>& cells, Point room) {
	const size_t columns = static_cast<size_t>(widget.columns);
	const size_t rows = (cells.size() + columns - 1) / columns;
	std::vector<std::optional<double>> given(rows);
	std::vector<double> liked(rows, 0);
	for (size_t i = 0; i < cells.size(); ++i) {
		std::optional<double>& height = given[i / columns];
		if (cells[i]->height) height = std::max(height.value_or(0), *cells[i]->height);
		liked[i / columns] = std::max(liked[i / columns], natural(*cells[i]).y);
	}
	const double gaps = widget.gap * static_cast<double>(rows - 1);
	const std::vector<double> heights = share(room.y - gaps, given, liked, widget.where);
	const double width = std::floor((room.x - widget.gap * static_cast<double>(columns - 1)) / widget.columns);
	double used = gaps;
	for (double height : heights) used += height;
	double top = widget.pad + room.y - std::floor((room.y - used) / 2);
	for (size_t i = 0; i < cells.size(); ++i) {
		const size_t row = i / columns;
		if (i % columns == 0) top -= heights[row];
		put(*cells[i], {widget.pad + static_cast<double>(i % columns) * (width + widget.gap), top},
		    {width, heights[row]});
		if (i % columns == columns - 1) top -= widget.gap;
	}
}

// The game lays out lists and pages itself: it needs the sizes only.
void flowContents(WidgetText& widget, Point room) {
	const bool list = widget.kind == "list";
	const bool sideways = widget.flow == "row";
	for (WidgetText& child : widget.children) {
		if (list && !(sideways ? child.width : child.height) && natural(child).y == endless)
			fail(child.where, "a row of a list needs its size");
		put(child, {}, room);
		child.place = {};
	}
}

void place(WidgetText& widget) {
	const Point whole = widget.inner.value_or(Point{*widget.width, *widget.height});
	if (widget.kind == "list" || widget.kind == "pages") return flowContents(widget, whole);
	std::vector<WidgetText*> flowing;
	for (WidgetText& child : widget.children) {
		if (!child.over.empty()) continue;
		if (widget.flow.empty() || !child.flows())
			putFree(child, {}, whole);
		else
			flowing.push_back(&child);
	}
	if (flowing.empty()) return;
	const Point room = {whole.x - 2 * widget.pad, whole.y - 2 * widget.pad};
	if (widget.flow == "grid")
		flowGrid(widget, flowing, room);
	else
		flowLine(widget, flowing, room);
}

std::optional<Point> placeWithin(const WidgetText& widget, const WidgetText* wanted) {
	if (&widget == wanted) return Point{};
	for (const WidgetText& child : widget.children)
		if (const auto found = placeWithin(child, wanted))
			return Point{child.place.x + found->x, child.place.y + found->y};
	return {};
}

// Looks for the other widget in the parent first, then in what is around it.
void putOver(WidgetText& child, const std::vector<WidgetText*>& around) {
	Point shift;
	for (size_t i = around.size(); i-- > 0;) {
		const WidgetText* other = find(*around[i], child.over);
		if (other && other->width) {
			const Point cell = *placeWithin(*around[i], other);
			return putFree(child, {cell.x - shift.x, cell.y - shift.y}, {*other->width, *other->height});
		}
		shift = {shift.x + around[i]->place.x, shift.y + around[i]->place.y};
	}
	fail(child.where, "lies over \"" + child.over + "\", which isn't there");
}

void placeOver(std::vector<WidgetText*>& around) {
	for (WidgetText& child : around.back()->children) {
		if (!child.over.empty()) putOver(child, around);
		around.push_back(&child);
		placeOver(around);
		around.pop_back();
	}
}

}  // namespace

const WidgetText* find(const WidgetText& from, const std::string& path) {
	const size_t end = std::min(path.find('>'), path.size());
	std::vector<const WidgetText*> queue = {&from};
	for (size_t i = 0; i < queue.size(); ++i) {
		for (const WidgetText& child : queue[i]->children) {
			if (child.name == path.substr(0, end))
				return end == path.size() ? &child : find(child, path.substr(end + 1));
			queue.push_back(&child);
		}
	}
	return nullptr;
}

bool isHolder(const WidgetText& widget) { return natural(widget).y == endless; }

void arrange(WidgetText& root) {
	place(root);
	std::vector<WidgetText*> around = {&root};
	placeOver(around);
}
