#include "Svg.h"

#include <librsvg/rsvg.h>

#include <algorithm>
#include <cstdlib>
#include <fstream>
#include <iterator>
#include <memory>
#include <stdexcept>

namespace {

using Values = std::map<std::string, std::string, std::less<>>;

// Sums and products of numbers and values, without brackets.
class Sum {
public:
	Sum(std::string_view text, const Values& values) : _text(text), _values(values) {}

	std::string result() {
		double sum = product();
		while (!_text.empty()) {
			const char sign = take();
			if (sign != '+' && sign != '-') fail();
			sum += sign == '+' ? product() : -product();
		}
		std::string text = std::to_string(sum);
		std::replace(text.begin(), text.end(), ',', '.');
		return text;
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
		const std::string word(_text.substr(0, _text.find_first_of("+-*/")));
		_text.remove_prefix(word.size());
		const auto known = _values.find(word);
		const std::string& number = known == _values.end() ? word : known->second;
		char* end = nullptr;
		const double value = std::strtod(number.c_str(), &end);
		if (number.empty() || *end) fail();
		return value;
	}

	char take() {
		const char first = _text[0];
		_text.remove_prefix(1);
		return first;
	}

	[[noreturn]] void fail() { throw std::runtime_error("unknown placeholder"); }

	std::string_view _text;
	const Values& _values;
};

}  // namespace

std::string fillTemplate(std::string_view text, Values values, int width, int height) {
	const int shorter = std::min(width, height);
	values.insert({{"w", std::to_string(width)},
	               {"h", std::to_string(height)},
	               {"s", std::to_string(shorter)},
	               {"r", std::to_string(std::min(12, shorter / 4))}});
	std::string filled;
	for (size_t at = 0;;) {
		const size_t open = text.find('{', at);
		filled += text.substr(at, open - at);
		if (open == text.npos) return filled;
		const size_t close = text.find('}', open);
		if (close == text.npos) throw std::runtime_error("a { without its }");
		const std::string_view inside = text.substr(open + 1, close - open - 1);
		const auto value = values.find(inside);
		try {
			filled += value == values.end() ? Sum(inside, values).result() : value->second;
		} catch (const std::exception& e) {
			throw std::runtime_error(std::string(e.what()) + " {" + std::string(inside) + "}");
		}
		at = close + 1;
	}
}

void drawSvg(const std::string& svg, int width, int height, const Path& png) {
	GError* error = nullptr;
	const auto check = [&](bool good) {
		if (good) return;
		const std::string message = error ? error->message : "cannot be written";
		if (error) g_error_free(error);
		throw std::runtime_error(png.string() + ": " + message);
	};
	const auto* bytes = reinterpret_cast<const guint8*>(svg.data());
	const std::unique_ptr<RsvgHandle, void (*)(gpointer)> drawing(rsvg_handle_new_from_data(bytes, svg.size(), &error),
	                                                              g_object_unref);
	check(drawing != nullptr);
	const std::unique_ptr<cairo_surface_t, void (*)(cairo_surface_t*)> surface(
	    cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height), cairo_surface_destroy);
	const std::unique_ptr<cairo_t, void (*)(cairo_t*)> context(cairo_create(surface.get()), cairo_destroy);
	const RsvgRectangle place = {0, 0, double(width), double(height)};
	check(rsvg_handle_render_document(drawing.get(), context.get(), &place, &error));
	std::filesystem::create_directories(png.parent_path());
	check(cairo_surface_write_to_png(surface.get(), png.c_str()) == CAIRO_STATUS_SUCCESS);
}

std::string readText(const Path& file) {
	std::ifstream in(file, std::ios::binary);
	if (!in) throw std::runtime_error(file.string() + " is missing");
	return {std::istreambuf_iterator<char>(in), {}};
}
