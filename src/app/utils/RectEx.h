// A rectangle that finds where a line first crosses its edges: laser beams end there, and bonuses turn round.
#pragma once

#include "engine/Engine.h"

struct RectEx : Rect {
	RectEx() = default;
	RectEx(float x, float y, float width, float height) : Rect{x, y, width, height} {}
	RectEx(const Rect& rect) : Rect(rect) {}

	void offsetRect(float dx, float dy) {
		x += dx;
		y += dy;
	}

	// The edges are tried in this order, and the first one crossed counts, not the nearest. Out stays as it is when the
	// answer is false.
	enum Edge { left, right, bottom, top };
	bool calcIntersect(Vec2& out, const Vec2& a, const Vec2& b) const;
	bool calcIntersect(Vec2& out, const Vec2& a, const Vec2& b, const bool* edges) const;  // only those that are true
};

// Where the way from a to b crosses an edge. Out stays as it is when the answer is false.
bool crosses(Vec2& out, Vec2 a, Vec2 b, Vec2 edgeStart, Vec2 edgeEnd);
