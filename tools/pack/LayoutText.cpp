/*
 * Reads one layout text into a tree of widgets and a list of animations. The text is first cut
 * into lines with their tab depth and words; Reader then walks those lines, and depth alone
 * decides which widget is whose child. Two cursors drive it, one over the lines and one over the
 * words of each line, and both only move forward. The root widget takes all lines below it, and
 * what is left must be animations. A mistake ends the reading with an exception that names the
 * line.
 */
#include "LayoutText.h"

#include <cmath>
#include <cstdlib>
#include <functional>
#include <set>
#include <sstream>

namespace {

// Whether a word stood in quotes has to be kept, since a quoted "row" is a caption or a name while
// a bare row is an option.
struct Word {
	std::string text;
	bool quoted;
};

struct Line {
	std::string where;
	size_t depth;
	std::vector<Word> words;
	// The first word not yet read; the option handlers and the animation code move it on as they
	// consume words.
	size_t next = 0;

	[[noreturn]] void fail(const std::string& what) const { ::fail(where, what); }
	bool more() const { return next < words.size(); }
	const Word& take(const char* wanted) {
		if (!more()) fail(std::string("needs ") + wanted);
		return words[next++];
	}
	bool quotedNext() const { return more() && words[next].quoted; }
	std::string quoted(const char* wanted) {
		if (!quotedNext()) fail(std::string("needs ") + wanted + " in quotes");
		return words[next++].text;
	}
	double number() { return number(take("a number").text); }
	// The whole text has to be a number: "12px" fails on what strtod leaves over. Empty text needs
	// its own test, because there strtod leaves nothing over. The finite test refuses "inf", "nan"
	// and overflow such as 1e999.
	double number(const std::string& text) const {
		char* end;
		const double value = std::strtod(text.c_str(), &end);
		if (text.empty() || *end || !std::isfinite(value)) fail("\"" + text + "\" is no number");
		return value;
	}
	// "3,4" or "640x1136"
	Point pair(const std::string& text, char between) const {
		// Only the first separator splits, so "1,2,3" fails on its second half "2,3", and a
		// missing half fails as an empty number.
		const size_t at = text.find(between);
		if (at == std::string::npos) fail("\"" + text + "\" is no pair of numbers");
		return {number(text.substr(0, at)), number(text.substr(at + 1))};
	}
	std::vector<double> numbers(const std::string& text) const {
		std::vector<double> values;
		// With <= a trailing comma still yields a last, empty part, which number() refuses. "3,4"
		// takes the parts at 0 and 2, then stops at 4.
		for (size_t from = 0, to; from <= text.size(); from = to + 1) {
			to = std::min(text.find(',', from), text.size());
			values.push_back(number(text.substr(from, to - from)));
		}
		return values;
	}
	std::string colour() {
		const std::string text = take("a colour").text;
		// The search starts at 1 to step over the '#'. Lengths 7 and 9 are the '#' with six or
		// eight hex digits.
		const bool hex = text.find_first_not_of("0123456789abcdefABCDEF", 1) == std::string::npos;
		if (text[0] != '#' || !hex || (text.size() != 7 && text.size() != 9)) fail("\"" + text + "\" is no colour");
		return text;
	}
};

// Quotes open a quoted word only where a word begins. Inside them \n is a line break, and a
// backslash before another character keeps that character, so \" doesn't close the word. "" gives
// an empty quoted word, not nothing.
std::vector<Word> split(const std::string& text, const std::string& where) {
	std::vector<Word> words;
	size_t i = 0;
	while ((i = text.find_first_not_of(" \t\r", i)) != std::string::npos) {
		if (text[i] != '"') {
			const size_t end = std::min(text.find_first_of(" \t\r", i), text.size());
			words.push_back({text.substr(i, end - i), false});
			i = end;
			continue;
		}
		std::string inside;
		for (++i; i < text.size() && text[i] != '"'; ++i) {
			const bool escaped = text[i] == '\\' && i + 1 < text.size();
			if (escaped) ++i;
			inside += escaped && text[i] == 'n' ? '\n' : text[i];
		}
		if (i == text.size()) fail(where, "the quotes don't close");
		++i;
		words.push_back({inside, true});
	}
	return words;
}

std::vector<Line> readLines(const Path& file) {
	std::istringstream in(readText(file));
	std::vector<Line> lines;
	std::string text;
	// Skipped lines are counted too, so that complaints name the line as an editor shows it.
	for (int number = 1; std::getline(in, text); ++number) {
		const size_t depth = text.find_first_not_of('\t');
		// A '#' makes a comment only as the first character after the tabs; further on it may
		// begin a colour or stand for an item of `each`.
		if (depth == std::string::npos || text[depth] == '#' || text[depth] == '\r') continue;
		const std::string where = whereIn(file, number);
		lines.push_back({where, depth, split(text, where)});
	}
	return lines;
}

const std::set<std::string> kinds = {"panel", "image",  "text", "button", "list",
                                     "pages", "scroll", "bar",  "input",  "tick"};

using Option = std::function<void(WidgetText&, Line&)>;

// The key is kept as a bare pointer, so pass a string literal. The number is stored as JSON text,
// 0.50 as 0.5; number() has already refused infinities, which JSON can't hold.
Option plainNumber(const char* key) {
	return [key](WidgetText& w, Line& line) {
		char text[32];
		std::snprintf(text, sizeof text, "%g", line.number());
		w.plain[key] = text;
	};
}
// The quotes are part of the stored value, because LayoutWriter copies it into the JSON unchanged.
Option plainText(const char* key) {
	return [key](WidgetText& w, Line& line) { w.plain[key] = '"' + line.take("a word").text + '"'; };
}
Option plainColour(const char* key) {
	return [key](WidgetText& w, Line& line) { w.plain[key] = '"' + line.colour() + '"'; };
}
// Takes no further word from the line. Two switches may share a key, as touch and notouch do; the
// later one on the line wins.
Option plainSwitch(const char* key, const char* value) {
	return [key, value](WidgetText& w, Line&) { w.plain[key] = value; };
}
Option flow(const char* name) {
	return [name](WidgetText& w, Line&) { w.flow = name; };
}
// Edges add up where a flow replaces the one before: "left top" is stored as "left top " with a
// space after each name.
Option edge(const char* name) {
	return [name](WidgetText& w, Line&) { w.edges += std::string(name) + " "; };
}

const std::map<std::string, Option>& options() {
	static const std::map<std::string, Option> all = {
	    {"column", flow("column")},
	    {"row", flow("row")},
	    {"grid",
	     [](WidgetText& w, Line& line) {
		     w.flow = "grid";
		     // Fractions are cut off and anything below 1 becomes one column, so columns is never
		     // zero.
		     w.columns = std::max(1, static_cast<int>(line.number()));
	     }},
	    {"gap", [](WidgetText& w, Line& line) { w.gap = line.number(); }},
	    {"pad", [](WidgetText& w, Line& line) { w.pad = line.number(); }},
	    {"at", [](WidgetText& w, Line& line) { w.at = line.pair(line.take("a place").text, ','); }},
	    {"left", edge("left")},
	    {"right", edge("right")},
	    {"top", edge("top")},
	    {"bottom", edge("bottom")},
	    {"middle", edge("middle")},
	    {"over", [](WidgetText& w, Line& line) { w.over = line.quoted("a widget"); }},
	    {"fill", [](WidgetText& w, Line&) { w.fill = true; }},
	    {"hidden", [](WidgetText& w, Line&) { w.hidden = true; }},
	    {"template", [](WidgetText& w, Line&) { w.parked = true; }},
	    {"look", [](WidgetText& w, Line& line) { w.look = line.take("a look").text; }},
	    {"picture",
	     [](WidgetText& w, Line& line) {
		     while (line.quotedNext()) w.pictures.push_back(line.quoted("a picture"));
	     }},
	    {"anchor", [](WidgetText& w, Line& line) { w.anchor = line.pair(line.take("an anchor").text, ','); }},
	    {"inner", [](WidgetText& w, Line& line) { w.inner = line.pair(line.take("a size").text, 'x'); }},
	    {"touch", plainSwitch("touch", "true")},
	    {"notouch", plainSwitch("touch", "false")},
	    {"clip", plainSwitch("clip", "true")},
	    {"z", plainNumber("z")},
	    {"alpha", plainNumber("alpha")},
	    {"scale", plainNumber("scale")},
	    {"turn", plainNumber("turn")},
	    {"font", plainNumber("font")},
	    {"percent", plainNumber("percent")},
	    {"limit", plainNumber("limit")},
	    {"string", plainNumber("tag")},
	    {"tint", plainColour("tint")},
	    {"colour", plainColour("colour")},
	    {"outline", plainColour("outline")},
	    {"align", plainText("align")},
	};
	return all;
}

// What `each` stands for: the numbers or words that take the place of #.
std::vector<std::string> eachOf(const Line& line, const std::string& text) {
	std::vector<std::string> items;
	// "1..3" gives 1, 2 and 3, both ends included. "3..1" gives no items, so the widget
	// disappears.
	if (const size_t dots = text.find(".."); dots != std::string::npos) {
		const int last = static_cast<int>(line.number(text.substr(dots + 2)));
		for (int i = static_cast<int>(line.number(text.substr(0, dots))); i <= last; ++i)
			items.push_back(std::to_string(i));
		return items;
	}
	// Without dots the items are words: "red,green" gives two, and an empty part between commas
	// counts as an item.
	for (size_t from = 0, to; from <= text.size(); from = to + 1) {
		to = std::min(text.find(',', from), text.size());
		items.push_back(text.substr(from, to - from));
	}
	return items;
}

void fillIn(std::string& text, const std::string& item) {
	// Stepping over the inserted item keeps a '#' inside it from being replaced again, which would
	// never end.
	for (size_t at = 0; (at = text.find('#', at)) != std::string::npos; at += item.size()) text.replace(at, 1, item);
}

// Goes through the whole subtree. The plain values are left out, so colours there keep their '#'.
// An inner `each` has been filled in by the time the outer one gets here, so the inner items win
// below it.
void fillIn(WidgetText& widget, const std::string& item) {
	fillIn(widget.name, item);
	fillIn(widget.over, item);
	fillIn(widget.look, item);
	for (std::string& text : widget.texts) fillIn(text, item);
	for (std::string& path : widget.pictures) fillIn(path, item);
	for (WidgetText& child : widget.children) fillIn(child, item);
}

class Reader {
public:
	explicit Reader(const Path& file) : _lines(readLines(file)) {
		if (_lines.empty()) fail(file, "is empty");
	}

	LayoutText read() {
		LayoutText layout;
		std::vector<WidgetText> roots = widgets();
		// The count differs from one when the root line has an `each` with several items or none.
		if (roots.size() != 1) _lines[0].fail("a layout has one root");
		layout.root = std::move(roots[0]);
		while (_next < _lines.size()) layout.animations.push_back(animation());
		return layout;
	}

private:
	bool within(size_t depth) const { return _next < _lines.size() && _lines[_next].depth >= depth; }

	// The widget in the next line with all that is below it; several where it says `each`.
	std::vector<WidgetText> widgets() {
		// The reference stays good through the recursion below because _lines doesn't change after
		// the constructor. Moving _next first makes the first child the next line to read.
		Line& line = _lines[_next++];
		WidgetText widget;
		std::string each;
		widget.where = line.where;
		widget.kind = line.take("a kind").text;
		if (!kinds.contains(widget.kind)) line.fail("doesn't know the kind \"" + widget.kind + "\"");
		// Only a quoted word right after the kind is the name; quoted words further on are
		// captions, as in: text "title" 100x20 "Hello".
		if (line.quotedNext()) widget.name = line.quoted("its name");
		while (line.more()) option(widget, line, each);
		while (within(line.depth + 1)) {
			// A child is exactly one tab deeper than its parent; a line at depth 3 right below one
			// at depth 1 is refused.
			if (_lines[_next].depth != line.depth + 1) _lines[_next].fail("is indented too far");
			for (WidgetText& child : widgets()) widget.children.push_back(std::move(child));
		}
		// Has to come before the copies for `each`, so that every copy gets its picture and a '#'
		// in the look is filled in there.
		if (widget.kind == "input" && !widget.look.empty()) putBehind(widget);
		if (each.empty()) return {std::move(widget)};
		std::vector<WidgetText> all;
		for (const std::string& item : eachOf(line, each)) fillIn(all.emplace_back(widget), item);
		return all;
	}

	// A field to write in has no picture of its own: one lies behind it.
	static void putBehind(WidgetText& input) {
		WidgetText picture;
		picture.kind = "image";
		picture.where = input.where;
		picture.fill = true;
		picture.plain["z"] = "-1";
		// The input's look is left empty, so LayoutWriter draws it for the new child and not for
		// the input.
		std::swap(picture.look, input.look);
		input.children.push_back(std::move(picture));
	}

	// Sizes are tried last because any bare word with an x in it counts as one; a misspelt option
	// with an x is therefore reported as a bad number.
	static void option(WidgetText& widget, Line& line, std::string& each) {
		const Word word = line.take("a word");
		if (word.quoted) {
			widget.texts.push_back(word.text);
		} else if (word.text == "each") {
			each = line.take("what to count").text;
		} else if (const auto found = options().find(word.text); found != options().end()) {
			found->second(widget, line);
		} else if (const size_t x = word.text.find('x'); x != std::string::npos) {
			// Either side may be missing: "640x" sets the width alone and "x80" the height alone,
			// and the other stays unset.
			if (x > 0) widget.width = line.number(word.text.substr(0, x));
			if (x + 1 < word.text.size()) widget.height = line.number(word.text.substr(x + 1));
		} else {
			line.fail("doesn't know \"" + word.text + "\"");
		}
	}

	AnimationText animation() {
		Line& line = _lines[_next++];
		if (line.depth != 0 || line.take("a kind").text != "animation") line.fail("an animation is expected here");
		AnimationText animation;
		animation.where = line.where;
		animation.name = line.quoted("its name");
		animation.frames = static_cast<int>(line.number());
		if (line.more() && line.words[line.next].text == "loop") {
			animation.loops = true;
			++line.next;
		}
		// Tracks may start on the animation's own line and go on in the indented lines below,
		// where any depth from one tab is accepted.
		tracks(animation, line);
		while (within(1)) tracks(animation, _lines[_next++]);
		return animation;
	}

	static void tracks(AnimationText& animation, Line& line) {
		// A quoted name holds for all tracks after it up to the next one, but not beyond the line,
		// so each line names its widget anew.
		std::string widget;
		while (line.more()) {
			const Word word = line.take("a track");
			if (word.quoted) {
				widget = word.text;
				continue;
			}
			if (widget.empty()) line.fail("a track needs its widget before it");
			// "show@5" splits into show and frame 5; without an '@' the frame is 0.
			const size_t at = std::min(word.text.find('@'), word.text.size());
			const std::string what = word.text.substr(0, at);
			const double frame = at < word.text.size() ? line.number(word.text.substr(at + 1)) : 0;
			if (what == "show" || what == "hide") {
				// Showing and hiding share one track for each widget: "show@5 hide@20" gives the
				// keys {5, 1} and {20, 0}.
				track(animation, widget, "show").keys.push_back({frame, what == "show" ? 1.0 : 0.0});
				continue;
			}
			animation.tracks.push_back({widget, what, {}});
			// The quotes are tested as well, since a widget's name may start with a digit and look
			// like a value.
			while (line.more() && !line.words[line.next].quoted && isValue(line.words[line.next].text))
				animation.tracks.back().keys.push_back(key(line, line.words[line.next++].text));
			if (animation.tracks.back().keys.empty()) line.fail("\"" + what + "\" needs values");
		}
	}

	// Adds the track when there is none yet. Use the reference at once: the next track added may
	// move them all.
	static TrackText& track(AnimationText& animation, const std::string& widget, const char* what) {
		for (TrackText& track : animation.tracks)
			if (track.widget == widget && track.what == what) return track;
		return animation.tracks.emplace_back(TrackText{widget, what, {}});
	}

	static bool isValue(const std::string& text) { return text.find_first_of("#-.0123456789") == 0; }

	// "0,-80@12": the values, then the frame, which is 0 when missing.
	static std::vector<double> key(const Line& line, const std::string& text) {
		const size_t at = std::min(text.find('@'), text.size());
		// The frame goes first although it is written last: "0,-80@12" becomes {12, 0, -80}, and
		// "#ff8000@3" becomes {3, 255, 128, 0}.
		std::vector<double> key{at < text.size() ? line.number(text.substr(at + 1)) : 0};
		if (text[0] == '#') {
			if (at != 7) line.fail("\"" + text + "\" is no colour");
			for (size_t i = 1; i < 7; i += 2) key.push_back(std::strtol(text.substr(i, 2).c_str(), nullptr, 16));
			return key;
		}
		for (double value : line.numbers(text.substr(0, at))) key.push_back(value);
		return key;
	}

	std::vector<Line> _lines;
	// The next unread line, shared by widgets() and animation(); each takes its own line before it
	// looks further.
	size_t _next = 0;
};

}  // namespace

// The result owns its texts and outlives the Reader. Places aren't worked out yet; that is left to
// arrange().
LayoutText readLayout(const Path& file) { return Reader(file).read(); }
