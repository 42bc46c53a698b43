// Points, sizes, rectangles, colours and the matrix that places nodes. One unit is a design pixel, y grows upward.
#pragma once

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>

namespace eng {

struct Vec2 {
	float x = 0, y = 0;
	Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
	Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
	Vec2 operator*(float s) const { return {x * s, y * s}; }
	Vec2& operator+=(Vec2 o) { return *this = *this + o; }
	Vec2& operator-=(Vec2 o) { return *this = *this - o; }
	bool operator==(const Vec2&) const = default;
	float length() const { return std::hypot(x, y); }
};

struct Size {
	float width = 0, height = 0;
	bool operator==(const Size&) const = default;
};

// The origin is the lower left corner. Touching edges intersect, and so does an empty rectangle inside another.
struct Rect {
	float x = 0, y = 0, width = 0, height = 0;
	float maxX() const { return x + width; }
	float maxY() const { return y + height; }
	Vec2 middle() const { return {x + width / 2, y + height / 2}; }
	std::array<Vec2, 4> corners() const {  // counter-clockwise from the origin
		return {{{x, y}, {maxX(), y}, {maxX(), maxY()}, {x, maxY()}}};
	}
	bool contains(Vec2 p) const { return p.x >= x && p.x <= maxX() && p.y >= y && p.y <= maxY(); }
	bool intersects(const Rect& o) const { return x <= o.maxX() && o.x <= maxX() && y <= o.maxY() && o.y <= maxY(); }
	bool operator==(const Rect&) const = default;
};

struct RGBA {
	std::uint8_t r = 255, g = 255, b = 255, a = 255;
	bool operator==(const RGBA&) const = default;
};
inline std::uint8_t toByte(float value) { return static_cast<std::uint8_t>(std::clamp(value, 0.0f, 255.0f) + 0.5f); }

namespace colour {
inline constexpr RGBA white{}, black{0, 0, 0}, grey{128, 128, 128}, red{255, 0, 0}, green{0, 255, 0},
    yellow{255, 255, 0}, orange{255, 127, 0};
}

// Where a node's own points lie in its parent: x' = a x + c y + tx, y' = b x + d y + ty.
struct Matrix {
	float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

	Vec2 operator*(Vec2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
	Matrix operator*(const Matrix& m) const {  // first m, then this
		return {a * m.a + c * m.b, b * m.a + d * m.b,        a * m.c + c * m.d,
		        b * m.c + d * m.d, a * m.tx + c * m.ty + tx, b * m.tx + d * m.ty + ty};
	}
	bool flat() const { return a * d == b * c; }  // nothing can be seen, and there is no way back
	Matrix inverse() const;                       // the identity when flat
};

}  // namespace eng
