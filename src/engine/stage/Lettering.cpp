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
	const unsigned first = byte(at++);
	if (first < 0x80) return first;
	const int more = first >= 0xf0 ? 3 : first >= 0xe0 ? 2 : 1;
	char32_t letter = first & (0x3f >> more);
	for (int i = 0; i < more; ++i) {
		if ((byte(at + i) & 0xc0) != 0x80) return broken;
		letter = letter << 6 | (byte(at + i) & 0x3f);
	}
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
bool mayBreak(char32_t before, char32_t after) {
	if (after == ' ') return false;  // blanks stay at the end of their line
	if (before == ' ') return true;
	return (wide(before) || wide(after)) && !closes(after) && !opens(before);
}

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
	return {spaceBefore(free, align), room - spaceBefore(room, stand), _laidSize.width, _laidSize.height};
}

void Lettering::draw(Painter& painter, Vec2 lowerLeft, RGBA colour) const {
	const Size whole = size();
	const Rect all = lines();
	const float upper = lowerLeft.y + all.y + all.height;
	// Outlines and long tails reach beyond the lines, but never that far.
	if (!painter.shows({lowerLeft.x - points, upper - _laidSize.height - points, whole.width + 2 * points,
	                    _laidSize.height + 2 * points}))
		return;
	const auto drawAll = [&](const Glyph* Letter::*which, RGBA ink) {
		for (std::size_t line = 0; line < _lines.size(); ++line) {
			const float start = lowerLeft.x + spaceBefore(whole.width - _lines[line].width, align);
			const std::size_t end = line + 1 < _lines.size() ? _lines[line + 1].first : _letters.size();
			for (std::size_t i = _lines[line].first; i < end; ++i) {
				const Letter& letter = _letters[i];
				const Glyph& glyph = *(letter.*which);
				if (!glyph.art) continue;
				const Size size = glyph.art->size;
				const Vec2 at = letter.pen + glyph.at;
				painter.picture(glyph.art, Rect{start + at.x, upper - at.y - size.height, size.width, size.height},
				                ink);
			}
		}
	};
	if (_laidEdge > 0) drawAll(&Letter::edge, {outline.r, outline.g, outline.b, faded(outline.a, colour.a)});
	drawAll(&Letter::face, colour);
}

void Lettering::layOut() const {
	const int edge = outline.a == 0 || outlineWidth <= 0 ? 0 : rounded(outlineWidth, 8);
	const int size = rounded(points, 200);
	if (_laidText == text && _laidPoints == size && _laidWidth == box.width && _laidEdge == edge && _laidAlign == align)
		return;
	_laidText = text;
	_laidPoints = size;
	_laidWidth = box.width;
	_laidEdge = edge;
	_laidAlign = align;
	_letters.clear();
	_lines.clear();
	_laidSize = {};
	Font* const face = Font::get(size);
	Font* const thick = edge ? Font::get(size, edge) : face;
	if (text.empty() || !face || !thick) return;
	breakLines(box.width, *face, *thick);
	if (align == middle && _lines.size() > 1 && endsInLoneWord()) balance(*face, *thick);
	for (const Line& line : _lines) _laidSize.width = std::max(_laidSize.width, line.width);
	_laidSize.height = static_cast<float>(_lines.size()) * face->lineHeight();
}

bool Lettering::endsInLoneWord() const {
	const auto last = static_cast<int>(_letters.size() - _lines.back().first);
	return last <= 2 || last == characters(std::string_view(text).substr(text.find_last_of(" \n") + 1));
}

// The lines become about equally long, without further ones.
void Lettering::balance(Font& face, Font& thick) const {
	const std::size_t most = _lines.size();
	float width = box.width;
	for (float less = width / 2; less > 1; less /= 2)
		if (breakLines(width - less, face, thick) && _lines.size() == most) width -= less;
	breakLines(width, face, thick);
}

bool Lettering::breakLines(float width, Font& face, Font& thick) const {
	struct Mark {  // a place where the line may end
		std::size_t letter = 0;
		float pen = 0, width = 0;  // where the next line begins; where this one ends, without blanks
		bool isWide = false;       // the next line begins with a Chinese letter
	};
	std::array<Mark, 3> marks;  // the last ones, the latest first
	Mark clause;                // the last one behind a sentence, or a part of one
	Mark end, sooner;           // of the line above; where it had better end if little is left for this one
	const float height = face.lineHeight();
	Vec2 pen;
	float ink = 0;  // end of the last letter that can be seen
	char32_t before = 0;
	bool wholeWords = true;
	const auto newLine = [&](float end) {
		_lines.back().width = end;
		_lines.push_back({_letters.size(), 0});
		pen = {0, pen.y + height};
		ink = 0;
		marks = {};
		clause = {};
		before = 0;
	};
	// A single Chinese letter on the last line of a text looks lost, so its clause joins it, or at least two more.
	const auto keepCompany = [&] {
		const float more = end.pen - sooner.pen;
		if (!end.isWide || sooner.pen == 0 || !closes(before) || pen.x > 2.1f * points || pen.x + more > width) return;
		for (std::size_t i = sooner.letter; i < _letters.size(); ++i)
			_letters[i].pen += i < end.letter ? Vec2{-sooner.pen, height} : Vec2{more, 0};
		_lines[_lines.size() - 2].width = sooner.width;
		_lines.back().first = sooner.letter;
		pen.x += more;
	};

	_letters.clear();
	_lines.assign(1, {0, 0});
	for (std::size_t at = 0; at < text.size();) {
		const char32_t letter = next(text, at);
		if (letter == '\n') {
			keepCompany();
			newLine(pen.x);
			end = {};
		}
		if (unseen(letter)) continue;
		const Glyph& glyph = face.glyph(letter);
		if (before && mayBreak(before, letter)) {
			marks = {Mark{_letters.size(), pen.x, ink, wide(letter)}, marks[0], marks[1]};
			if (closes(before)) clause = marks[0];
		}
		while (width > 0 && letter != ' ' && pen.x > 0 && pen.x + glyph.advance > width) {
			wholeWords &= marks[0].pen > 0;
			end = marks[0].pen > 0 ? marks[0] : Mark{_letters.size(), pen.x, ink};
			sooner = 2 * clause.pen > end.pen ? clause : marks[2];
			const float rest = pen.x - end.pen;
			newLine(end.width);
			_lines.back().first = end.letter;
			for (std::size_t i = end.letter; i < _letters.size(); ++i) _letters[i].pen += Vec2{-end.pen, height};
			pen.x = rest;
		}
		_letters.push_back({&glyph, &thick.glyph(letter), pen});
		pen.x += glyph.advance;
		if (letter != ' ') ink = pen.x;
		before = letter;
	}
	keepCompany();
	_lines.back().width = pen.x;
	return wholeWords;
}

}  // namespace eng
