/*
 * Turns pictures, polygons and strokes into calls on the painter, in each node's own space.
 * Picture stretches its art over its size, and Shape replays a list of convex parts in the order
 * they were given. Clip opens a cut that its children are drawn under. Progress works out the
 * visible part as fractions of its picture, and drawPart() turns these into places in the node and
 * in the art.
 */
#include "engine/stage/Picture.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/stage/Painter.h"

namespace eng {
namespace {

constexpr float pi = std::numbers::pi_v<float>;

Picture* showing(Art art) { return art ? make<Picture>(std::move(art)) : nullptr; }

// A stroke with round ends.
std::vector<Vec2> stroke(Vec2 from, Vec2 to, float radius) {
	const float along = std::atan2(to.y - from.y, to.x - from.x);
	// Larger ends get more corners: a radius of 5 gives 5 steps, so 6 points on each end and 12 in
	// all. The outline stays convex, as the painter demands.
	const int steps = std::clamp(static_cast<int>(radius), 1, 16);  // of each half circle
	std::vector<Vec2> corners;
	const auto halfCircle = [&](Vec2 middle, float start) {
		for (int i = 0; i <= steps; ++i) {
			const float angle = start + pi * static_cast<float>(i) / static_cast<float>(steps);
			corners.push_back(middle + Vec2{std::cos(angle), std::sin(angle)} * radius);
		}
	};
	halfCircle(to, along - pi / 2);
	halfCircle(from, along + pi / 2);
	return corners;
}

}  // namespace

Picture* Picture::file(std::string_view path) { return showing(pictures::file(path)); }
Picture* Picture::frame(std::string_view name) { return showing(pictures::frame(name)); }
Picture* Picture::empty() { return make<Picture>(); }

bool Picture::init(Art art) {
	show(std::move(art));
	return true;
}

void Picture::show(Art art) {
	_art = std::move(art);
	setSize(_art ? _art->size : Size{});
}

void Picture::renew() {
	Node::renew();
	additive = false;
}

void Picture::draw(Painter& painter) { painter.picture(_art, Rect{0, 0, size().width, size().height}, {}, additive); }

void Shape::clear() { _parts.clear(); }

void Shape::polygon(std::vector<Vec2> corners, RGBA fill, float borderWidth, RGBA border) {
	_parts.push_back({corners, fill});
	if (borderWidth <= 0) return;
	// Runs after the fill was stored, so the border lies on top. Half the width is the radius,
	// which centres the border on the edge, and the remainder joins the last corner to the first.
	for (std::size_t i = 0; i < corners.size(); ++i)
		segment(corners[i], corners[(i + 1) % corners.size()], borderWidth / 2, border);
}

void Shape::segment(Vec2 from, Vec2 to, float radius, RGBA colour) {
	_parts.push_back({stroke(from, to, radius), colour});
}

void Shape::draw(Painter& painter) {
	for (const Part& part : _parts) painter.polygon(part.corners, part.fill);
}

bool Clip::init() {
	// Held but not added as a child, so it is not drawn; it serves for its place, which shape()
	// reads anew on each call.
	_stencil = make<Node>();
	return true;
}

void Clip::polygon(std::vector<Vec2> corners) { _corners = std::move(corners); }

std::vector<Vec2> Clip::shape() const {
	const Matrix place = _stencil->toParent();
	std::vector<Vec2> corners;
	for (const Vec2 corner : _corners) corners.push_back(place * corner);
	return corners;
}

// Left open on purpose: the painter ends the clip after the children.
void Clip::draw(Painter& painter) { painter.clip(shape()); }

Progress* Progress::radial(Picture* picture) { return make<Progress>(picture, true, Vec2{0.5f, 0.5f}, Vec2{}); }
Progress* Progress::bar(Picture* picture, Vec2 midpoint, Vec2 rate) {
	return make<Progress>(picture, false, midpoint, rate);
}

bool Progress::init(Picture* picture, bool radial, Vec2 midpoint, Vec2 rate) {
	// size() and the drawing use the picture unchecked, so none may be missing from here on.
	if (!picture) return false;
	_picture = picture;
	_radial = radial;
	_midpoint = midpoint;
	_rate = rate;
	return true;
}

Size Progress::size() const { return _picture->size(); }

void Progress::draw(Painter& painter) {
	const float share = std::clamp(percent / 100, 0.0f, 1.0f);
	if (share <= 0) return;
	if (_radial && share < 1) return drawSlice(painter, share);
	const auto part = [&](float middle, float rate) {  // where the picture begins and ends along an axis
		// A rate of 0 keeps the full length. At a share of 0.25 and a rate of 1, a middle of 0
		// gives 0 to 0.25, and a middle of 0.5 gives 0.375 to 0.625.
		const float length = 1 - rate * (1 - share);
		return std::pair{middle * (1 - length), middle * (1 - length) + length};
	};
	const auto [left, right] = part(_midpoint.x, _radial ? 0 : _rate.x);
	const auto [low, high] = part(_midpoint.y, _radial ? 0 : _rate.y);
	const Vec2 corners[] = {{left, low}, {right, low}, {right, high}, {left, high}};
	drawPart(painter, corners);
}

// From the top clockwise to the angle, a triangle up to each corner on the way.
void Progress::drawSlice(Painter& painter, float share) {
	const float angle = share * 2 * pi;
	const Vec2 way{std::sin(angle), std::cos(angle)};
	// Stretches the direction until its longer side is 0.5, which puts the end on the picture's
	// edge: a share of 0.25 ends at (1, 0.5).
	const Vec2 end = Vec2{0.5f, 0.5f} + way * (0.5f / std::max(std::abs(way.x), std::abs(way.y)));
	Vec2 from{0.5f, 1};
	constexpr Vec2 turns[] = {{1, 1}, {1, 0}, {0, 0}, {0, 1}};
	// Corners lie at shares of 0.125, 0.375, 0.625 and 0.875. Single triangles are used because a
	// slice beyond one half is not convex.
	for (int i = 0; i < 4 && share > 0.125f + 0.25f * static_cast<float>(i); ++i) {
		const Vec2 triangle[] = {{0.5f, 0.5f}, from, turns[i]};
		drawPart(painter, triangle);
		from = turns[i];
	}
	const Vec2 triangle[] = {{0.5f, 0.5f}, from, end};
	drawPart(painter, triangle);
}

// Corners as fractions of the picture, y upward.
void Progress::drawPart(Painter& painter, std::span<const Vec2> part) {
	const Size whole = size();
	Vec2 corners[4], inPicture[4];
	for (std::size_t i = 0; i < part.size(); ++i) {
		// Flips the place but not the point in the picture, so the art is mirrored too and a
		// radial one runs counter-clockwise.
		const float x = mirrored ? 1 - part[i].x : part[i].x;
		corners[i] = {x * whole.width, part[i].y * whole.height};
		inPicture[i] = {part[i].x, 1 - part[i].y};
	}
	// The picture is no child of this node, so its own tint and opacity have to be handed over
	// here.
	RGBA tint = _picture->tint;
	tint.a = static_cast<std::uint8_t>(std::clamp(_picture->opacity, 0, 255));
	painter.piece(_picture->art(), {corners, part.size()}, {inPicture, part.size()}, tint, _picture->additive);
}

}  // namespace eng
