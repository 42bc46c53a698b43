// The game's font in one size: its letters as pictures that the atlas can hold. Their measures need no renderer.
#pragma once

#include <SDL_ttf.h>

#include <memory>
#include <string>
#include <unordered_map>

#include "engine/core/Geometry.h"
#include "engine/stage/Art.h"

namespace eng {

struct Glyph {
	Art art;  // null for blanks
	Vec2 at;  // its upper left corner from the pen's place on the upper edge of the line, y downward
	float advance = 0;
};

class Font {
public:
	// `edge` pixels thicker: what is drawn behind a letter as its outline. Null when the font's file is missing.
	static Font* get(int points, int edge = 0);

	const Glyph& glyph(char32_t letter);  // stays for good
	float lineHeight() const { return static_cast<float>(TTF_FontLineSkip(_font.get())); }

private:
	struct Close {
		void operator()(TTF_Font* font) const { TTF_CloseFont(font); }
	};
	std::shared_ptr<const std::string> _file;  // read from as long as the font is open
	std::unique_ptr<TTF_Font, Close> _font;
	int _edge = 0;
	std::unordered_map<char32_t, Glyph> _glyphs;
};

}  // namespace eng
