/*
 * Turns a text into placed letters and lines and paints them. Each question about size or drawing
 * first calls layOut(), which does nothing while its inputs are unchanged. Otherwise readLetters()
 * decodes the text into one endless line with a pen position for each letter, and breakLines()
 * cuts that into ranges of letters. Widths are differences of pen positions, so breaking anew at
 * another width needs no new measuring.
 */
#include "engine/stage/Lettering.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/core/Characters.h"
#include "engine/stage/Font.h"
#include "engine/stage/Painter.h"

namespace eng {
namespace {

constexpr char32_t broken = 0xfffd;

// The letter that begins at `at`, which moves past it. What is no UTF-8, such as a half letter at the end of a text
// that is being typed, gives `broken`, byte by byte.
char32_t next(const std::string& text, std::size_t& at) {
	const auto byte = [&](std::size_t i) { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0u; };
	// Only this byte is passed for now; the others follow once the whole letter has proved valid.
	// Reading beyond the end gives 0, which continues no letter.
	const unsigned first = byte(at++);
	if (first < 0x80) return first;
	const int more = first >= 0xf0 ? 3 : first >= 0xe0 ? 2 : 1;
	// Keeps the payload bits of the first byte: 5, 4 or 3 of them for 1, 2 or 3 more bytes. C3 A9
	// gives 3, then 3 << 6 | 0x29 = 0xe9.
	char32_t letter = first & (0x3f >> more);
	for (int i = 0; i < more; ++i) {
		if ((byte(at + i) & 0xc0) != 0x80) return broken;
		letter = letter << 6 | (byte(at + i) & 0x3f);
	}
	// By the count of further bytes: a letter written longer than it needs to be is refused, as C0
	// 80 would be for 0.
	constexpr char32_t smallest[] = {0, 0x80, 0x800, 0x10000};
	const bool surrogate = letter >= 0xd800 && letter < 0xe000;
	if (first < 0xc0 || first > 0xf4 || letter < smallest[more] || letter > 0x10ffff || surrogate) return broken;
	at += more;
	return letter;
}

bool unseen(char32_t letter) {  // controls, joiners, directions and variants
	return letter == broken || letter < 0x20 || letter == 0x7f || (letter >= 0x200b && letter <= 0x200f) ||
	       (letter >= 0xfe00 && letter <= 0xfe0f) || letter == 0xfeff;
}

// Chinese breaks anywhere but before a closing mark or after an opening one.
bool wide(char32_t letter) { return letter >= 0x2e80 && letter != broken; }
bool closes(char32_t letter) {
	return std::u32string_view(U",.!?:;)]}%，。！？：；）】》」』、”’…").find(letter) != std::u32string_view::npos;
}
bool opens(char32_t letter) {
	return std::u32string_view(U"([{（【《「『“‘").find(letter) != std::u32string_view::npos;
}
// Between two Chinese letters, or a Chinese and a Latin one, a line may end; between two Latin
// letters it takes a blank.
bool mayBreak(char32_t before, char32_t after) {
	if (before == '\n' || after == ' ') return false;  // blanks stay at the end of their line
	if (before == ' ') return true;
	return (wide(before) || wide(after)) && !closes(after) && !opens(before);
}

// Clamps first, so 0.2 becomes 1 and 23.6 becomes 24.
int rounded(float value, float most) { return static_cast<int>(std::clamp(value, 1.0f, most) + 0.5f); }
std::uint8_t faded(int a, int b) { return static_cast<std::uint8_t>(a * b / 255); }

// What lies before a text in free room: nothing, half of it or all.
float spaceBefore(float free, int place) { return std::floor(free * static_cast<float>(place) / 2); }

}  // namespace

Size Lettering::size() const {
	layOut();
	return {box.width > 0 ? box.width : _laidSize.width, box.height > 0 ? box.height : _laidSize.height};
}

Rect Lettering::lines() const {
	const Size whole = size();
	const float free = whole.width - _laidSize.width, room = whole.height - _laidSize.height;
	// Heights count upward, so lines at the top have all the free room below them. With 21 to
	// spare, centred lines leave 10 above and 11 below; lines higher than their box reach out of
	// it.
	return {spaceBefore(free, align), room - spaceBefore(room, stand), _laidSize.width, _laidSize.height};
}

void Lettering::draw(Painter& painter, Vec2 lowerLeft, RGBA colour) const {
	const Size whole = size();
	const Rect all = lines();
	const float upper = lowerLeft.y + all.y + all.height;
	// Outlines and long tails reach beyond the lines, but never that far.
	if (_lines.empty() || !painter.shows({lowerLeft.x - points, upper - _laidSize.height - points,
	                                      whole.width + 2 * points, _laidSize.height + 2 * points}))
		return;
	// The test above has ruled out a text without lines, by which this would divide.
	const float lineHeight = all.height / static_cast<float>(_lines.size());
	const auto drawAll = [&](const Glyph* Letter::*which, RGBA ink) {
		float top = 0;
		for (const Line& line : _lines) {
			// Each line is aligned by its own width, within the whole box and not within the
			// widest line.
			const float start = lowerLeft.x + spaceBefore(whole.width - widthOf(line), align);
			for (std::size_t i = line.first; i < line.end; ++i) {
				const Glyph& glyph = *(_letters[i].*which);
				if (!glyph.art) continue;
				const Size size = glyph.art->size;
				const Vec2 at = Vec2{_letters[i].at - _letters[line.first].at, top} + glyph.at;
				painter.picture(glyph.art, Rect{start + at.x, upper - at.y - size.height, size.width, size.height},
				                ink);
			}
			top += lineHeight;
		}
	};
	// All outlines go first, so that none covers the face of the letter beside it. They fade along
	// with the text.
	if (_laidEdge > 0) drawAll(&Letter::edge, {outline.r, outline.g, outline.b, faded(outline.a, colour.a)});
	drawAll(&Letter::face, colour);
}

void Lettering::layOut() const {
	const int edge = outline.a == 0 || outlineWidth <= 0 ? 0 : rounded(outlineWidth, 8);
	const int size = rounded(points, 200);
	// `stand` is missing here because it moves the finished lines only, in lines(). The outline's
	// colour counts just by whether there is an edge.
	if (_laidText == text && _laidPoints == size && _laidBox == box && _laidEdge == edge && _laidAlign == align) return;
	_laidText = text;
	_laidPoints = size;
	_laidBox = box;
	_laidEdge = edge;
	_laidAlign = align;
	_letters.clear();
	_lines.clear();
	_laidSize = {};
	const Font* face = text.empty() ? nullptr : readLetters(size, edge);
	if (!face) return;
	// The closing break carries the pen's last position, so the width of the whole number is
	// back().at. A size without a font leaves the letters of the size before in place, and `face`
	// with them.
	const bool mayShrink = isNumber() && hasOneLine(*face);
	for (int smaller = size - 1; mayShrink && smaller > 0 && _letters.back().at > box.width; --smaller)
		if (const Font* font = readLetters(smaller, edge)) face = font;
	breakLines(box.width);
	if (align == middle && _lines.size() > 1 && endsInLoneWord()) balance();
	// Measured last, since balance() may have moved the breaks.
	for (const Line& line : _lines) _laidSize.width = std::max(_laidSize.width, widthOf(line));
	_laidSize.height = static_cast<float>(_lines.size()) * face->lineHeight();
}

bool Lettering::isNumber() const { return text.find_first_not_of("0123456789") == std::string::npos; }

bool Lettering::hasOneLine(const Font& face) const {
	return box.width > 0 && box.height > 0 && box.height < 2 * face.lineHeight();
}

// Breaks between lines count as letters, and one more ends the last line.
const Font* Lettering::readLetters(int size, int edge) const {
	Font* const face = Font::get(size);
	Font* const thick = edge ? Font::get(size, edge) : face;
	if (!face || !thick) return nullptr;
	static const Glyph nothing;
	float pen = 0;
	_letters.clear();
	for (std::size_t at = 0; at < text.size();) {
		const char32_t code = next(text, at);
		// A newline is also unseen, so it is entered here, with no width, and goes no further.
		if (code == '\n') _letters.push_back({code, &nothing, &nothing, pen, false});
		if (unseen(code)) continue;
		const Glyph& glyph = face->glyph(code);
		const bool mayBegin = !_letters.empty() && mayBreak(_letters.back().code, code);
		_letters.push_back({code, &glyph, &thick->glyph(code), pen, mayBegin});
		// The face alone moves the pen, which keeps the outline in step with it.
		pen += glyph.advance;
	}
	_letters.push_back({'\n', &nothing, &nothing, pen, false});
	return face;
}

// `end` is the letter after the line; the closing break makes sure that there is one.
float Lettering::widthOf(const Line& line) const { return _letters[line.end].at - _letters[line.first].at; }

// Fills each line as far as it goes and returns to the last place where a letter may begin. A word
// too long for a line is cut before the letter that no longer fits: at width 50, three letters of
// 20 become two and one, and the result is false.
bool Lettering::breakLines(float width) const {
	_lines.clear();
	bool wholeWords = true;
	std::size_t first = 0, next = 0;  // of this line; where the next one may begin
	for (std::size_t i = 0; i < _letters.size(); ++i) {
		const Letter& letter = _letters[i];
		if (letter.code == '\n') {
			_lines.push_back({first, i});
			keepCompany(width);
			first = i + 1;
		}
		if (letter.mayBegin) next = i;
		// Blanks may hang over the edge. A line takes at least one letter, however narrow the box,
		// or this would never end.
		while (width > 0 && letter.code != ' ' && i > first && _letters[i + 1].at - _letters[first].at > width) {
			wholeWords &= next > first;
			if (next <= first) next = i;
			_lines.push_back({first, endBefore(next)});
			first = next;
		}
	}
	return wholeWords;
}

std::size_t Lettering::endBefore(std::size_t next) const {
	while (next > 0 && _letters[next - 1].code == ' ') --next;
	return next;
}

void Lettering::keepCompany(float width) const {
	Line& last = _lines.back();
	const Letter& lone = _letters[last.first];
	// A letter that may begin a line is never the first after a newline, so there is a line above
	// in the same paragraph.
	if (!lone.mayBegin || !wide(lone.code)) return;  // the text may be empty, too
	if (widthOf(last) > 2.1f * points || !closes(_letters[last.end - 1].code)) return;

	Line& above = _lines[_lines.size() - 2];
	// If the line above starts at 0 and the lone letter at 240, a clause that begins at 168 comes
	// down whole; for one at 96 only two more places to break are taken back.
	const float half = (_letters[above.first].at + lone.at) / 2;  // a clause that begins before it is too long
	std::size_t clause = last.first, twoMore = last.first;
	while (_letters[clause].at > half && !(_letters[clause].mayBegin && closes(_letters[clause - 1].code))) --clause;
	for (int more = 2; more > 0 && twoMore > above.first;) more -= _letters[--twoMore].mayBegin;
	const std::size_t first = _letters[clause].at > half ? clause : twoMore;
	// The line above must keep something, and the last one must still fit.
	if (first == above.first || _letters[last.end].at - _letters[first].at > width) return;
	above.end = endBefore(first);
	last.first = first;
}

bool Lettering::endsInLoneWord() const {
	const Line& last = _lines.back();
	const auto letters = static_cast<int>(last.end - last.first);
	// Without blank or newline the search gives npos, and adding 1 makes that 0: the whole text is
	// the word.
	return letters <= 2 || letters == characters(std::string_view(text).substr(text.find_last_of(" \n") + 1));
}

// Seeks the narrowest width that keeps the number of lines and cuts no word, by halving steps.
// From 400 it tries 200; if that needs more lines, it tries 300 next.
void Lettering::balance() const {
	const std::size_t most = _lines.size();
	float width = box.width;
	for (float less = width / 2; less > 1; less /= 2)
		if (breakLines(width - less) && _lines.size() == most) width -= less;
	// The last try may have been a failed one, so the lines are broken again at the width that was
	// kept.
	breakLines(width);
}

}  // namespace eng
