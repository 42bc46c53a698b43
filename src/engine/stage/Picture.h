// Nodes that show pictures and shapes, and the one that cuts what its children show.
#pragma once

#include <span>
#include <vector>

#include "engine/stage/Art.h"
#include "engine/stage/Node.h"

namespace eng {

class Picture : public Node {
public:
	static Picture* file(std::string_view path);   // null when there is none
	static Picture* frame(std::string_view name);  // of a loaded sheet; null when there is none
	static Picture* empty();

	bool additive = false;

	bool init() override { return true; }
	bool init(Art);
	void show(Art);  // takes the picture's size
	const Art& art() const { return _art; }
	void draw(Painter&) override;
	void renew() override;

private:
	Art _art;
};

// Filled polygons and lines, drawn anew each frame from what was given since the last clear().
class Shape : public Node {
public:
	void clear();
	void polygon(std::vector<Vec2> corners, RGBA fill, float borderWidth = 0, RGBA border = {});  // convex
	void segment(Vec2 from, Vec2 to, float radius, RGBA);
	void draw(Painter&) override;

private:
	struct Part {
		std::vector<Vec2> corners;
		RGBA fill;
	};
	std::vector<Part> _parts;
};

// Its children show only inside one convex polygon, given in the space of the stencil, a node of its own that can be
// moved.
class Clip : public Node {
public:
	bool init() override;
	Node* stencil() const { return _stencil; }
	void polygon(std::vector<Vec2> corners);
	std::vector<Vec2> shape() const;  // in the clip's own space
	void draw(Painter&) override;

private:
	Ptr<Node> _stencil;
	std::vector<Vec2> _corners;
};

// Shows a part of a picture.
class Progress : public Node {
public:
	static Progress* radial(Picture*);  // clockwise from the top
	static Progress* bar(Picture*, Vec2 midpoint,
	                     Vec2 rate);  // grows from the midpoint, along the axes with a rate of 1

	float percent = 100;
	bool mirrored = false;

	bool init(Picture*, bool radial, Vec2 midpoint, Vec2 rate);
	Size size() const override;
	void draw(Painter&) override;

private:
	void drawSlice(Painter&, float share);
	void drawPart(Painter&, std::span<const Vec2> corners);
	Ptr<Picture> _picture;
	bool _radial = true;
	Vec2 _midpoint, _rate;
};

}  // namespace eng
