/*
 * Opens the game's font from one copy of its file in memory and turns letters into pictures on
 * demand. get() keeps a font for each pair of size and edge, and glyph() measures a letter once,
 * remembers it and hands its texture a function that draws the pixels.
 */
#include "engine/stage/Font.h"

#include <map>
#include <utility>

#include "engine/core/Log.h"
#include "engine/stage/Atlas.h"
#include "engine/stage/Lettering.h"
#include "engine/system/Files.h"

namespace eng {

Font* Font::get(int points, int edge) {
	static std::map<std::pair<int, int>, Font> fonts;
	static std::weak_ptr<const std::string> shared;
	static bool told = false;

	const auto known = fonts.find({points, edge});
	if (known != fonts.end()) return &known->second;

	Font font;
	font._file = shared.lock();
	if (!font._file) shared = font._file = std::make_shared<const std::string>(files::read(gameFont));
	if (!TTF_WasInit()) TTF_Init();
	font._font.reset(
	    TTF_OpenFontRW(SDL_RWFromConstMem(font._file->data(), static_cast<int>(font._file->size())), 1, points));
	// A failure is not kept in the map, so the next call tries again, but only the first one is
	// logged.
	if (!font._font) {
		if (!std::exchange(told, true)) log("No font %s: %s", gameFont, TTF_GetError());
		return nullptr;
	}
	font._edge = edge;
	TTF_SetFontOutline(font._font.get(), edge);
	return &fonts.emplace(std::pair(points, edge), std::move(font)).first->second;
}

const Glyph& Font::glyph(char32_t letter) {
	const auto known = _glyphs.find(letter);
	if (known != _glyphs.end()) return known->second;

	// Entered before it is measured: a letter that fails stays here as a blank without advance and
	// is not tried again.
	Glyph& made = _glyphs[letter];
	TTF_Font* font = _font.get();
	int left = 0, right = 0, bottom = 0, top = 0, advance = 0;
	if (TTF_GlyphMetrics32(font, letter, &left, &right, &bottom, &top, &advance) != 0) return made;
	made.advance = static_cast<float>(advance);
	const int width = right - left, height = top - bottom;
	if (width <= 2 * _edge || height <= 2 * _edge) return made;

	const int ascent = TTF_FontAscent(font);
	// With ascent 20, top 15 and edge 2 the picture sits 7 below the line's upper edge but is cut
	// from row 9 of the rendered box.
	made.at = {static_cast<float>(left - _edge), static_cast<float>(ascent + _edge - top)};
	// The library draws the letter into a box as high as the line; only the ink is kept.
	const SDL_Rect ink{std::max(left, 0), ascent + 2 * _edge - top, width, height};
	const auto fetch = [font, letter, ink]() -> Surface {
		const Surface line(TTF_RenderGlyph32_Blended(font, letter, {255, 255, 255, 255}));
		Surface picture(SDL_CreateRGBSurfaceWithFormat(0, ink.w, ink.h, 32, SDL_PIXELFORMAT_ARGB8888));
		if (!line || !picture) return nullptr;
		// Without blending the alpha is copied as it is; blending onto the empty picture would
		// darken the soft rims.
		SDL_SetSurfaceBlendMode(line.get(), SDL_BLENDMODE_NONE);
		SDL_BlitSurface(line.get(), &ink, picture.get(), nullptr);
		return picture;
	};
	const Size size{static_cast<float>(width), static_cast<float>(height)};
	const auto texture = std::make_shared<Texture>(width, height, fetch);
	texture->sharp = true;
	made.art = std::make_shared<ArtData>(ArtData{"", size, texture, {0, 0, size.width, size.height}});
	return made;
}

}  // namespace eng
