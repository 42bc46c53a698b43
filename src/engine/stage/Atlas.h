// The few large textures that pictures and letters share, so that one call can draw thousands of them.
#pragma once

#include <SDL.h>

#include <functional>
#include <memory>
#include <vector>

#include "engine/core/Geometry.h"

namespace eng {

struct SurfaceFree {
	void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, SurfaceFree>;

// One large texture. Its room is given out in rows of like height.
class Page {
public:
	SDL_Texture* texture = nullptr;  // null once the renderer has gone
	int width = 0, height = 0;
	bool shared = false;  // holds many pictures, and a white spot at its upper left corner for plain colours

	~Page() { dropTexture(); }
	void dropTexture();
	bool take(int width, int height, SDL_Point& at);
	void giveBack(SDL_Point at, int width);

private:
	struct Gap {
		int x, width;
	};
	struct Row {
		int y, height;
		std::vector<Gap> gaps;
	};
	std::vector<Row> _rows;
};

// What one file or one letter shows. Its pixels are fetched when it is first drawn, and again for a new renderer.
struct Texture {
	int width = 0, height = 0;
	std::function<Surface()> fetch;

	std::shared_ptr<Page> page;
	SDL_Point at{};  // on the page, inside the border
	bool broken = false;
	bool sharp = false;             // drawn on whole pixels as long as nothing turns or stretches it; for letters
	std::unique_ptr<Texture> half;  // once somebody has asked for it

	Texture(int width, int height, std::function<Surface()> fetch)
	    : width(width), height(height), fetch(std::move(fetch)) {}
	~Texture();
	Texture(const Texture&) = delete;
	Texture& operator=(const Texture&) = delete;

	// The same at half its size. Drawn much smaller than it is, a picture would lose whole lines between the pixels.
	Texture& halved();
};

// All pages of one renderer.
class Atlas {
public:
	explicit Atlas(SDL_Renderer*);
	~Atlas();
	// The window's, null without one. Pictures come here as soon as they are read, so that loading scenes do the waiting.
	static Atlas* ofWindow() { return _ofWindow; }

	// True when the texture is on a page, which it is brought to now if need be.
	bool hold(Texture& texture) {
		return (texture.page && texture.page->texture) || (!texture.broken && place(texture));
	}
	std::shared_ptr<Page> plain() { return _pages.empty() ? nullptr : _pages.front(); }  // for what has no picture
	// Colours already multiplied by their opacity let additive pictures share a call with all others. SDL's software
	// renderer can't do that.
	bool premultiplied() const { return _premultiplied; }

private:
	bool place(Texture&);
	std::shared_ptr<Page> addPage(int width, int height);
	std::shared_ptr<Page> addSharedPage();
	void upload(Page&, SDL_Point at, SDL_Surface& pixels) const;

	static inline Atlas* _ofWindow = nullptr;
	SDL_Renderer* _renderer;
	bool _premultiplied = true;
	std::vector<std::shared_ptr<Page>> _pages;
};

}  // namespace eng
