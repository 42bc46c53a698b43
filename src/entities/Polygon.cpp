#include "entities/Polygon.h"

#include <algorithm>
#include <cmath>

namespace {

using Corners = std::array<Vec2, 4>;

float dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }

// Seen along the edge from one corner to the next, do both shapes overlap? An edge without length separates them.
bool overlapAlong(Vec2 from, Vec2 to, const Corners& edged, const Corners& other) {
	const Vec2 axis = to - from;
	if (axis == Vec2{}) return false;
	const auto span = [axis](const Corners& shape) {
		const auto [low, high] =
		    std::minmax({dot(shape[0], axis), dot(shape[1], axis), dot(shape[2], axis), dot(shape[3], axis)});
		return std::pair(low, high);
	};
	const auto [lowA, highA] = span(edged);
	const auto [lowB, highB] = span(other);
	return lowA < highB && lowB < highA;
}

}  // namespace

Polygon::Polygon(const Corners& points) : corners(points) {
	for (const Vec2 p : corners) {
		left = std::min(left, p.x);
		right = std::max(right, p.x);
		low = std::min(low, p.y);
		high = std::max(high, p.y);
	}
}

Polygon Polygon::turned(const Rect& rect, float degrees, Vec2 pivot) {
	Corners points = rect.corners();
	if (std::abs(degrees) >= std::numeric_limits<float>::epsilon()) {
		const float angle = degrees * -0.017453292f, c = std::cos(angle), s = std::sin(angle);
		for (Vec2& p : points) {
			const Vec2 d = p - pivot;
			p = pivot + Vec2{d.x * c - d.y * s, d.x * s + d.y * c};
		}
	}
	return Polygon(points);
}

bool Polygon::meets(const Polygon& o) const {
	if (!near(o)) return false;
	return overlapAlong(o.corners[0], o.corners[1], o.corners, corners) &&
	       overlapAlong(o.corners[1], o.corners[2], o.corners, corners) &&
	       overlapAlong(corners[0], corners[1], corners, o.corners) &&
	       overlapAlong(corners[1], corners[2], corners, o.corners);
}

Polygon Polygon::movedBy(Vec2 way) const {
	Corners points = corners;
	for (Vec2& p : points) p += way;
	return Polygon(points);
}
