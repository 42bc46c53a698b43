// A text laid out and ready to draw: what text boxes, button titles and input fields show.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.h"

namespace eng {

class Painter;

inline constexpr char gameFont[] = "UI/Droid Sans.ttf";

struct Lettering {
	// Change these freely: the layout follows by itself. The text keeps its exact bytes, broken UTF-8 included.
	std::string text;
	float points = 24;
	Size box;  // 0 wide: no wrapping. 0 high: as high as needed
	enum Align { left, middle, right } align = left;
	enum Stand { top, centre, bottom } stand = top;  // within the box
	RGBA outline{0, 0, 0, 0};                        // alpha 0: none
	float outlineWidth = 0;

	Size size() const;  // of the box where one is given, else of the text
	void draw(Painter&, Vec2 lowerLeft, RGBA colour) const;

private:
	struct Glyph {
		int font, glyph;
		Vec2 at;
	};
	void layOut() const;
	mutable std::string _laidText;
	mutable std::vector<Glyph> _glyphs;
	mutable Size _laidSize, _laidBox;
	mutable float _laidPoints = 0;
	mutable int _laidAlign = 0;
};

}  // namespace eng
