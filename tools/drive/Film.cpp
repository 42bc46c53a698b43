#include "Film.h"

#include <SDL_image.h>

#include <stdexcept>

namespace {

constexpr int width = 236, gap = 4, mostInRow = 6;  // so that the whole can be read without looking closer

eng::Surface newSurface(int width, int height) {
	eng::Surface surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBX8888));
	if (!surface) throw std::runtime_error(SDL_GetError());
	return surface;
}

eng::Surface scaled(SDL_Surface& from, int width) {
	eng::Surface to = newSurface(width, from.h * width / from.w);
	SDL_SoftStretchLinear(&from, nullptr, to.get(), nullptr);
	return to;
}

}  // namespace

void Film::add(const std::string& pngFile) {
	const eng::Surface read(IMG_Load(pngFile.c_str()));
	const eng::Surface whole(read ? SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBX8888, 0) : nullptr);
	if (!whole) throw std::runtime_error(SDL_GetError());
	// The last step halves, which gives each pixel the mean of four: small things stay visible.
	_moments.push_back(scaled(*scaled(*whole, 2 * width), width));
}

void Film::save(const std::string& pngFile) const {
	const int count = static_cast<int>(_moments.size());
	const int rows = (count + mostInRow - 1) / mostInRow, columns = (count + rows - 1) / rows;
	const int height = _moments.at(0)->h;
	const eng::Surface strip = newSurface(columns * (width + gap) - gap, rows * (height + gap) - gap);
	for (int i = 0; i < count; ++i) {
		SDL_Rect place{i % columns * (width + gap), i / columns * (height + gap), 0, 0};
		SDL_BlitSurface(_moments[i].get(), nullptr, strip.get(), &place);
	}
	if (IMG_SavePNG(strip.get(), pngFile.c_str()) != 0) throw std::runtime_error(SDL_GetError());
}
