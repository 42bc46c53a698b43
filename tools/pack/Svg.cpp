/*
 * Fills SVG templates with values, draws SVG onto a Cairo surface with librsvg and saves that as
 * PNG. fillTemplate replaces what stands in braces, by a value or by the result of a Sum.
 * readNamed reads files of names and values, from which Signs takes the strokes of symbols and
 * letters. Signs::draw has to run once on the values before a template is filled, since it
 * replaces names by strokes in place. A Canvas can take several drawings, each at its own place,
 * before it is saved.
 */
#include "Svg.h"

#include <librsvg/rsvg.h>

#include <algorithm>
#include <cstdlib>
#include <iomanip>
#include <sstream>

namespace {

// Sums and products of numbers and values, without brackets.
class Sum {
public:
	Sum(std::string_view text, const TemplateValues& values) : _text(text), _values(values) {}

	// Eats the text from the front, and product takes in * and / first, so these bind closer. With
	// w as 40, w/2-5 gives 20, then 15.
	std::string result() {
		double sum = product();
		while (!_text.empty()) {
			const char sign = take();
			if (sign != '+' && sign != '-') fail("unknown placeholder");
			sum += sign == '+' ? product() : -product();
		}
		std::ostringstream text;
		text << std::setprecision(9) << sum;
		return text.str();
	}

private:
	double product() {
		double value = factor();
		while (!_text.empty() && (_text[0] == '*' || _text[0] == '/')) {
			if (take() == '*')
				value *= factor();
			else
				value /= factor();
		}
		return value;
	}

	double factor() {
		// The word ends at the next sign, so a sum can't begin with a minus: the word before it
		// would be empty and fail. A value that is looked up may be negative.
		const std::string word(_text.substr(0, _text.find_first_of("+-*/")));
		_text.remove_prefix(word.size());
		const auto known = _values.find(word);
		const std::string& number = known == _values.end() ? word : known->second;
		char* end = nullptr;
		const double value = std::strtod(number.c_str(), &end);
		if (number.empty() || *end) fail("unknown placeholder");
		return value;
	}

	char take() {
		const char first = _text[0];
		_text.remove_prefix(1);
		return first;
	}

	std::string_view _text;
	const TemplateValues& _values;
};

}  // namespace

std::string fillTemplate(std::string_view text, TemplateValues values, int width, int height) {
	const int shorter = std::min(width, height);
	// insert leaves the caller's own values of these names alone. A size of 40 by 30 gives s = 30
	// and r = 7; from a shorter side of 48 on, r stays at 12.
	values.insert({{"w", std::to_string(width)},
	               {"h", std::to_string(height)},
	               {"s", std::to_string(shorter)},
	               {"r", std::to_string(std::min(12, shorter / 4))}});
	std::string filled;
	for (size_t at = 0;;) {
		const size_t open = text.find('{', at);
		filled += text.substr(at, open - at);
		if (open == text.npos) return filled;
		at = open + 1;
		// Only the opening brace needs care: a closing one outside a placeholder is copied like
		// other text.
		if (text.substr(at, 1) == " ") {  // of a style sheet
			filled += '{';
			continue;
		}
		const size_t close = text.find('}', open);
		if (close == text.npos) fail("a { without its }");
		const std::string_view inside = text.substr(open + 1, close - open - 1);
		// The whole name is tried before it is taken for a sum, or a name such as text-box would
		// be read as text minus box.
		const auto value = values.find(inside);
		try {
			filled += value == values.end() ? Sum(inside, values).result() : value->second;
		} catch (const std::exception& e) { fail(std::string(e.what()) + " {" + std::string(inside) + "}"); }
		at = close + 1;
	}
}

Canvas::Canvas(int width, int height)
    : _surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height), cairo_surface_destroy) {}

void Canvas::draw(const std::string& svg, int x, int y, int width, int height) {
	const auto* bytes = reinterpret_cast<const guint8*>(svg.data());
	GError* error = nullptr;
	RsvgHandle* drawing = rsvg_handle_new_from_data(bytes, svg.size(), &error);
	if (drawing) {
		cairo_t* context = cairo_create(_surface.get());
		const RsvgRectangle place = {double(x), double(y), double(width), double(height)};
		rsvg_handle_render_document(drawing, context, &place, &error);
		cairo_destroy(context);
		g_object_unref(drawing);
	}
	// Checked after the context and the drawing are released, because fail leaves by an exception.
	// The message is copied first, as it goes with the error.
	if (!error) return;
	const std::string message = error->message;
	g_error_free(error);
	fail(message);
}

void Canvas::save(const Path& png) const {
	std::filesystem::create_directories(png.parent_path());
	if (cairo_surface_write_to_png(_surface.get(), png.c_str()) != CAIRO_STATUS_SUCCESS)
		fail(png.string() + " cannot be written");
}

TemplateValues readNamed(const Path& file) {
	TemplateValues found;
	std::istringstream lines(readText(file));
	for (std::string line; std::getline(lines, line);) {
		// The value is the rest of the line after the first blank, further blanks included. The
		// limits to the line's size let a name without a value through with an empty one. If a
		// name comes twice, the later line wins.
		const size_t blank = std::min(line.find(' '), line.size());
		if (!line.empty() && line[0] != '#')
			found[line.substr(0, blank)] = line.substr(std::min(blank + 1, line.size()));
	}
	return found;
}

namespace {

const std::string& known(const TemplateValues& all, const std::string& name) {
	const auto found = all.find(name);
	if (found == all.end()) fail("no drawing named " + name);
	return found->second;
}

}  // namespace

Signs::Signs(const Path& pictures)
    : _symbols(readNamed(pictures / "symbols.txt")), _letters(readNamed(pictures / "letters.txt")) {}

void Signs::draw(TemplateValues& values) const {
	for (const char* name : {"symbol", "beside"})
		if (const auto symbol = values.find(name); symbol != values.end())
			symbol->second = known(_symbols, symbol->second);
	if (const auto text = values.find("text"); text != values.end()) {
		// Must come before the letters are replaced, as it counts them: 2 letters of 54 and a
		// margin of 10 make "-12 -12 118 84".
		values["text-box"] = "-12 -12 " + std::to_string(text->second.size() * 54 + 10) + " 84";
		text->second = strokes(text->second);
	}
}

// A word as one path. The letters' commands are absolute, so each letter's x values move along.
std::string Signs::strokes(const std::string& word) const {
	std::string path;
	for (size_t i = 0; i < word.size(); ++i) {
		std::istringstream parts(known(_letters, word.substr(i, 1)));
		bool isX = true;
		for (std::string part; parts >> part;) {
			// Numbers take turns as x and y, and a command letter starts again with x, except V,
			// which has only a y. As second letter, "M0 0 V40 H20" becomes "M54 0 V40 H74". A
			// command's first number has to follow it without a blank, or the turns would be
			// swapped.
			const bool command = std::isalpha(static_cast<unsigned char>(part[0]));
			if (command) {
				path += part[0];
				isX = part[0] != 'V';
				part.erase(0, 1);
			}
			if (!part.empty()) path += std::to_string(std::stoi(part) + (isX ? int(i) * 54 : 0)) + ' ';
			isX = !isX;
		}
	}
	return path;
}
