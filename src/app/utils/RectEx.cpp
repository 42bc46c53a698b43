/*
 * Finds where the way between two points meets an edge, and tries this on a rectangle's sides.
 * Cross products give how far along each line the meeting point lies, as a share from 0 to 1.
 */
#include "app/utils/RectEx.h"

namespace {

float cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }

}  // namespace

bool crosses(Vec2& out, Vec2 a, Vec2 b, Vec2 edgeStart, Vec2 edgeEnd) {
	const Vec2 line = b - a, edge = edgeEnd - edgeStart, between = edgeStart - a;
	const float slant = cross(line, edge);
	// Parallel lines and a way of no length end here, before the divisions by `slant`.
	if (slant == 0) return false;
	// From (0, 0) to (10, 0) against an edge from (4, -2) to (4, 2), the shares are 0.4 and 0.5,
	// and out is (4, 0).
	const float alongLine = cross(between, edge) / slant, alongEdge = cross(between, line) / slant;
	if (alongLine < 0 || alongLine > 1 || alongEdge < 0 || alongEdge > 1) return false;
	out = a + line * alongLine;
	return true;
}

bool RectEx::calcIntersect(Vec2& out, const Vec2& a, const Vec2& b) const {
	constexpr bool all[] = {true, true, true, true};
	return calcIntersect(out, a, b, all);
}

bool RectEx::calcIntersect(Vec2& out, const Vec2& a, const Vec2& b, const bool* edges) const {
	const Vec2 lowerLeft{x, y}, lowerRight{maxX(), y}, upperLeft{x, maxY()}, upperRight{maxX(), maxY()};
	return (edges[left] && crosses(out, a, b, lowerLeft, upperLeft)) ||
	       (edges[right] && crosses(out, a, b, lowerRight, upperRight)) ||
	       (edges[bottom] && crosses(out, a, b, lowerLeft, lowerRight)) ||
	       (edges[top] && crosses(out, a, b, upperLeft, upperRight));
}
