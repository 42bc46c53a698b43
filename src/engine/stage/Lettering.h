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
		char32_t code;
		const Glyph *face, *edge;  // without outline no edge
		float at;                  // where it would begin if the whole text were one line
		bool mayBegin;             // a line, where there is no more room on the one above
	};
	struct Line {
		std::size_t first, end;  // of its letters
	};
	void layOut() const;
	const Font* readLetters(int size, int edge) const;  // null: there is no such font
	bool isNumber() const;  // drawn smaller, rather than broken where there is one line only
	bool hasOneLine(const Font&) const;
	float widthOf(const Line&) const;
	bool breakLines(float width) const;             // false: a word was too long for a line
	std::size_t endBefore(std::size_t next) const;  // of a line, without blanks

	// Little on the last line looks lost: a single Chinese letter, which its clause joins, or at least two more;
	// and below centred lines a single word, for which all lines become about equally long.
	void keepCompany(float width) const;
	bool endsInLoneWord() const;
	void balance() const;

	// What the letters were laid out from, and the letters.
	mutable std::string _laidText;
	mutable int _laidPoints = 0, _laidEdge = 0;
	mutable Size _laidBox;
	mutable Align _laidAlign = left;
	mutable std::vector<Letter> _letters;
	mutable std::vector<Line> _lines;
	mutable Size _laidSize;
};

}  // namespace eng
