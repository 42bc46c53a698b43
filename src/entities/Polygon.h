// A rectangle that may be turned: what shots and fighters touch each other with. Its bounds are compared first, which
// spares most pairs the exact test.
#pragma once

#include <array>
#include <limits>

#include "engine/Engine.h"

class Polygon {
public:
	Polygon() = default;  // meets nothing
	explicit Polygon(const std::array<Vec2, 4>& corners);
	static Polygon turned(const Rect&, float degrees, Vec2 pivot);  // clockwise

	bool near(const Polygon& other) const {
		return left <= other.right && other.left <= right && low <= other.high && other.low <= high;
	}
	bool meets(const Polygon&) const;  // touching edges don't count
	Polygon movedBy(Vec2) const;

	std::array<Vec2, 4> corners{};

private:
	static constexpr float none = std::numeric_limits<float>::infinity();
	float left = none, low = none, right = -none, high = -none;
};
