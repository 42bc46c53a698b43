// A text laid out and ready to draw: what text boxes, button titles and input fields show.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.h"

namespace eng {

class Font;
class Painter;
struct Glyph;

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

	Size size() const;   // of the box where one is given, else of the text
	Rect lines() const;  // the part of it that the lines take
	void draw(Painter&, Vec2 lowerLeft, RGBA colour) const;

private:
	struct Letter {
		const Glyph *face, *edge;  // without outline no edge
		Vec2 pen;                  // from the upper left corner of the text, y downward
	};
	struct Line {
		std::size_t first;  // of its letters
		float width;
	};
	void layOut() const;
	bool breakLines(float width, Font& face, Font& thick) const;  // false: a word was too long for a line
	bool endsInLoneWord() const;                                  // which looks lost below centred lines
	void balance(Font& face, Font& thick) const;

	// What the letters were laid out from, and the letters.
	mutable std::string _laidText;
	mutable int _laidPoints = 0, _laidEdge = 0;
	mutable float _laidWidth = 0;
	mutable Align _laidAlign = left;
	mutable std::vector<Letter> _letters;
	mutable std::vector<Line> _lines;
	mutable Size _laidSize;
};

}  // namespace eng
