/*
 * Shows scenes in an SDL window, writes them to PNG files and turns window points back into design
 * coordinates. The design area is fitted whole into the window, centred, with black around it.
 * With a window, view() has to come first, since it creates the renderer that show() and shot()
 * need. Without one, shot() draws in memory and makes its own surface and renderer when first
 * needed.
 */
#include "engine/stage/Screen.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <cmath>

#include "engine/core/Log.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Layer.h"

namespace eng {
namespace {

struct Destroy {
	void operator()(SDL_Window* window) const { SDL_DestroyWindow(window); }
	void operator()(SDL_Renderer* renderer) const { SDL_DestroyRenderer(renderer); }
	void operator()(SDL_Texture* texture) const { SDL_DestroyTexture(texture); }
};

// In the middle of what the display has left beside its bars and the window's own frame.
SDL_Rect placeOf(SDL_Window* window, Size size) {
	SDL_Rect room{};
	// Before there is a window the first display is taken and no borders are counted; a failed
	// lookup, which is negative, falls back to that display too.
	SDL_GetDisplayUsableBounds(std::max(0, window ? SDL_GetWindowDisplayIndex(window) : 0), &room);
	int top = 0, left = 0, bottom = 0, right = 0;
	if (window) SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
	room = {room.x + left, room.y + top, room.w - left - right, room.h - top - bottom};
	const Size fit = fitInto({static_cast<float>(room.w), static_cast<float>(room.h)}, size);
	const int width = static_cast<int>(fit.width), height = static_cast<int>(fit.height);
	return {room.x + (room.w - width) / 2, room.y + (room.h - height) / 2, width, height};
}

}  // namespace

Size fitInto(Size room, Size wanted) {
	// Shrinks but never enlarges, keeping the shape: 640 x 1136 in a room of 1000 x 568 has a
	// share of 0.5 and becomes 320 x 568.
	const float share = std::min({1.0f, room.width / wanted.width, room.height / wanted.height});
	return {std::floor(wanted.width * share), std::floor(wanted.height * share)};
}

struct Screen::Parts {
	Size design{640, 1136};
	// Members are destroyed from the last to the first, so canvas and renderer are gone before the
	// paper or window they draw on.
	std::unique_ptr<SDL_Window, Destroy> window;
	Surface paper;  // what is drawn on without a window
	std::unique_ptr<SDL_Renderer, Destroy> renderer;
	std::unique_ptr<Canvas> canvas;  // goes before its renderer

	bool use(SDL_Renderer* fresh) {
		canvas = nullptr;
		renderer.reset(fresh);
		if (fresh) canvas = std::make_unique<Canvas>(fresh);
		if (!fresh) log("Nothing can be drawn: %s", SDL_GetError());
		return fresh;
	}

	void open(Size frame) {
		SDL_InitSubSystem(SDL_INIT_VIDEO);
		// Set before the renderer is created, as SDL looks at the batching hint at that moment.
		SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
		SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
		const SDL_Rect place = placeOf(nullptr, frame);
		window.reset(SDL_CreateWindow("", place.x, place.y, place.w, place.h, SDL_WINDOW_RESIZABLE));
		SDL_Renderer* renderer = SDL_CreateRenderer(window.get(), -1, SDL_RENDERER_ACCELERATED);
		if (!renderer) renderer = SDL_CreateRenderer(window.get(), -1, SDL_RENDERER_SOFTWARE);
		use(renderer);
	}

	// Where the design area lies within a frame.
	Rect area(Size frame) const {
		// The tighter side decides, and this may enlarge: a frame of 1280 x 1136 for a design of
		// 640 x 1136 has a factor of 1 and leaves 320 free on the left and right.
		const float factor = std::min(frame.width / design.width, frame.height / design.height);
		const Size shown{design.width * factor, design.height * factor};
		return {(frame.width - shown.width) / 2, (frame.height - shown.height) / 2, shown.width, shown.height};
	}

	void draw(SceneRoot* scene, Size pixels) {
		// Design y runs upward and pixel y downward, so the matrix flips it: y = 0 lands on the
		// bottom row's edge and the design's full height on 0. Without a scene the cleared black
		// remains.
		if (scene)
			canvas->draw(*scene, {pixels.width / design.width, 0, 0, -pixels.height / design.height, 0, pixels.height});
	}

	Size windowSize() const {
		int width = 0, height = 0;
		if (window) SDL_GetWindowSize(window.get(), &width, &height);
		// Falling back to the design size keeps toDesign() from dividing by zero; without a window
		// it then merely flips y.
		return width > 0 && height > 0 ? Size{static_cast<float>(width), static_cast<float>(height)} : design;
	}
};

Screen::Screen(bool window) : _windowed(window), _parts(std::make_unique<Parts>()) {}
Screen::~Screen() = default;

void Screen::view(const std::string& title, Size frame, Size design) {
	_parts->design = design;
	if (!_windowed) return;
	if (!_parts->window) _parts->open(frame);
	SDL_Window* const window = _parts->window.get();
	SDL_PumpEvents();  // brings the size of its borders
	// Placed a second time because open() could not yet count the window's borders.
	const SDL_Rect place = placeOf(window, frame);
	SDL_SetWindowTitle(window, title.c_str());
	SDL_SetWindowSize(window, place.w, place.h);
	SDL_SetWindowPosition(window, place.x, place.y);
}

void Screen::show(SceneRoot* scene) {
	if (!_windowed || !_parts->renderer) return;
	SDL_Renderer* const renderer = _parts->renderer.get();
	int width = 0, height = 0;
	SDL_GetRendererOutputSize(renderer, &width, &height);
	// Measured in the renderer's pixels, while toDesign() starts from the window's size; both go
	// through area(), which keeps touches in line with the picture.
	const Rect area = _parts->area({static_cast<float>(width), static_cast<float>(height)});
	const SDL_Rect inside{static_cast<int>(area.x), static_cast<int>(area.y), static_cast<int>(area.width),
	                      static_cast<int>(area.height)};
	SDL_RenderSetViewport(renderer, nullptr);
	SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
	SDL_RenderClear(renderer);
	SDL_RenderSetViewport(renderer, &inside);
	_parts->draw(scene, {static_cast<float>(inside.w), static_cast<float>(inside.h)});
	SDL_RenderPresent(renderer);
}

bool Screen::shot(SceneRoot* scene, const std::string& pngFile) {
	const Size design = _parts->design;
	const int width = static_cast<int>(design.width), height = static_cast<int>(design.height);
	std::unique_ptr<SDL_Texture, Destroy> target;
	if (_windowed) {
		if (!_parts->renderer) return false;
		target.reset(SDL_CreateTexture(_parts->renderer.get(), SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET,
		                               width, height));
		SDL_SetRenderTarget(_parts->renderer.get(), target.get());
	} else if (!_parts->paper || _parts->paper->w != width || _parts->paper->h != height) {
		Surface paper(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888));
		if (!_parts->use(paper ? SDL_CreateSoftwareRenderer(paper.get()) : nullptr)) return false;
		// Stored after use(), which destroys the old renderer while the old paper it draws on
		// still exists.
		_parts->paper = std::move(paper);
	}

	SDL_Renderer* const renderer = _parts->renderer.get();
	SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
	SDL_RenderClear(renderer);
	_parts->draw(scene, design);
	const Surface picture(SDL_CreateRGBSurfaceWithFormat(0, width, height, 24, SDL_PIXELFORMAT_RGB24));
	const bool read =
	    picture && SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_RGB24, picture->pixels, picture->pitch) == 0;
	// Comes after the pixels are read, since reading takes them from the current target, and
	// before the texture is destroyed on return.
	SDL_SetRenderTarget(renderer, nullptr);
	if (read && IMG_SavePNG(picture.get(), pngFile.c_str()) == 0) return true;
	log("No picture written to %s: %s", pngFile.c_str(), SDL_GetError());
	return false;
}

Vec2 Screen::toDesign(Vec2 point) const {
	const Rect area = _parts->area(_parts->windowSize());
	const Size design = _parts->design;
	// Points in the black bars fall outside the design: with 320 free on the left at a factor of
	// 1, x = 0 becomes -320.
	return {(point.x - area.x) / area.width * design.width, (1 - (point.y - area.y) / area.height) * design.height};
}

Vec2 Screen::fingerToDesign(Vec2 fraction) const {
	// Fingers arrive as fractions of the whole window, bars included, so they become window points
	// first.
	const Size window = _parts->windowSize();
	return toDesign({fraction.x * window.width, fraction.y * window.height});
}

}  // namespace eng
