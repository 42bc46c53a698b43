// The Painter on an SDL renderer: walks a tree of nodes in drawing order and turns all that they draw into triangles,
// handed over in one go as long as they share a page of the atlas. Clips are cut here, so that they may be turned.
#pragma once

#include <SDL.h>

#include <vector>

#include "engine/stage/Atlas.h"
#include "engine/stage/Painter.h"

namespace eng {

struct Corner {
	Vec2 at, inPage;  // pixels of the screen; fractions of the page
};

class Canvas : public Painter {
public:
	explicit Canvas(SDL_Renderer* renderer) : _renderer(renderer), _atlas(renderer) {}

	void draw(Node& root, const Matrix& toPixels);

	void picture(const Art&, Rect at, RGBA tint, bool additive) override;
	void picture(const Art&, const Matrix& at, RGBA tint, bool additive) override;
	void piece(const Art&, std::span<const Vec2> corners, std::span<const Vec2> inPicture, RGBA tint,
	           bool additive) override;
	void polygon(std::span<const Vec2> corners, RGBA fill) override;
	void clip(std::span<const Vec2> corners) override;
	void unclip() override;
	bool shows(Rect) override;

private:
	struct Light {  // the tint and opacity of a node and all above it, 0 to 1
		float r = 1, g = 1, b = 1, a = 1;
	};
	struct Raised {  // waits until everything below it is drawn
		Node* node;
		Matrix place;
		Light light;
	};

	void visit(Node&);
	void visitInside(Node&, const Matrix& place, const Light&);
	bool use(Texture*, bool additive);
	void use(const std::shared_ptr<Page>&, bool additive);
	SDL_Color light(RGBA tint, bool additive) const;
	void quad(const Art&, const Matrix& place, Rect at, RGBA tint, bool additive);
	void cut(std::vector<Corner>& shape);  // to what the innermost clip shows
	bool isTooLarge(std::span<const Corner> shape) const;
	void add(std::span<const Corner> shape, SDL_Color);
	void flush();

	SDL_Renderer* _renderer;
	Atlas _atlas;
	Matrix _place;  // of the node that draws
	Light _light;
	std::vector<std::vector<Corner>> _clips;  // each already cut by those around it; one without corners hides all
	std::vector<Raised> _raised;              // by globalZ

	std::shared_ptr<Page> _page;  // of the triangles that wait for their call
	bool _additive = false;
	std::vector<SDL_Vertex> _corners;
	std::vector<int> _triangles;
	std::vector<Corner> _shape, _rest;  // kept for their memory
};

}  // namespace eng
