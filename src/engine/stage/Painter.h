// Draws nodes. Everything becomes textured triangles that share a few large textures, so that thousands of small
// pictures cost a few calls. Nodes draw in their own space; place, opacity and tint of all above them are applied here.
#pragma once

#include <span>
#include <string_view>

#include "engine/core/Geometry.h"
#include "engine/stage/Art.h"

namespace eng {

class Node;

class Painter {
public:
	virtual ~Painter() = default;

	// Stretched over a rectangle, or placed by a matrix with its middle on the origin (bones, particles).
	virtual void picture(const Art&, Rect at, RGBA tint = {}, bool additive = false) = 0;
	virtual void picture(const Art&, const Matrix& at, RGBA tint = {}, bool additive = false) = 0;
	// Any convex shape of a picture: its corners and the same corners in the picture, as fractions, y from its top.
	virtual void piece(const Art&, std::span<const Vec2> corners, std::span<const Vec2> inPicture, RGBA tint = {},
	                   bool additive = false) = 0;
	virtual void polygon(std::span<const Vec2> corners, RGBA fill) = 0;  // convex

	// What follows shows only inside this convex shape (and those around it), until unclip(). A clip that a node's
	// draw() leaves open cuts its children too, and ends with them.
	virtual void clip(std::span<const Vec2> corners) = 0;
	virtual void unclip() = 0;
	// False when the clips hide all of it: long lists need not draw the letters of rows that are out of sight.
	virtual bool shows(Rect) { return true; }
};

}  // namespace eng
