/*
 * Formats texts with printf's conversions without ever handing the text itself to printf. format()
 * looks for per cent signs, read() takes each conversion apart, and print() builds a new one whose
 * type follows the argument's real type. A wrong conversion in a text can therefore not misread an
 * argument. split() and percentEncoded() stand on their own.
 */
#include "engine/core/Format.h"

#include <algorithm>
#include <cctype>
#include <cstdint>
#include <cstdio>

namespace eng {
namespace {

constexpr std::string_view digits = "0123456789";

// One conversion as a text writes it: "%-08.2f" has the flags "-0", the width 8 and the precision 2.
struct Conversion {
	std::string flags;
	// -1 stands for no precision; printf treats a negative one as not given.
	int width = 0, precision = -1;
	bool isLong = false;
	char kind = 0;
	std::size_t end = 0;  // behind it in the text
};

std::size_t skip(std::string_view text, std::size_t from, std::string_view any) {
	// When the rest of the text matches, find gives npos, which min turns into the text's end.
	return std::min(text.find_first_not_of(any, from), text.size());
}

// Held to what a screen can show: a damaged text must not ask for a megabyte of blanks.
int number(std::string_view text) {
	int value = 0;
	// Capped at each digit, so a long row of digits cannot overflow: "250" goes 2, 25, 99.
	for (const char digit : text) value = std::min(value * 10 + digit - '0', 99);
	return value;
}

Conversion read(std::string_view text, std::size_t percent) {
	Conversion c;
	std::size_t at = skip(text, percent + 1, "-+0#");  // not printf's blank: "5% damage" means what it says
	c.flags = text.substr(percent + 1, at - percent - 1);
	std::size_t from = at;
	at = skip(text, at, digits);
	c.width = number(text.substr(from, at - from));
	if (at < text.size() && text[at] == '.') {
		from = at + 1;
		at = skip(text, from, digits);
		// A point without digits gives precision 0, as in printf.
		c.precision = number(text.substr(from, at - from));
	}
	from = at;
	at = skip(text, at, "hlz");
	c.isLong = at > from;
	// At the end of the text the kind stays 0, which format() takes for a plain per cent sign.
	if (at < text.size()) c.kind = text[at++];
	c.end = at;
	return c;
}

template <class Value>
std::string print(const Conversion& c, const char* type, Value value) {
	// Only the flags come from the text; width and precision go in as arguments through the stars,
	// already capped.
	const std::string format = "%" + c.flags + "*.*" + type;
	// The first call only measures. It returns a negative number on failure, which becomes an
	// empty text.
	std::string out(std::max(0, std::snprintf(nullptr, 0, format.c_str(), c.width, c.precision, value)), '\0');
	std::snprintf(out.data(), out.size() + 1, format.c_str(), c.width, c.precision, value);
	return out;
}

std::string print(const Conversion& c, const Arg& arg) {
	if (const auto* number = std::get_if<long long>(&arg.value)) {
		if (c.kind == 'd' || c.kind == 'i') return print(c, "lld", *number);
		if (c.kind != 'u') return {};
		// Without a length, -1 as %u prints 4294967295, as a 32-bit number would; with %llu it
		// keeps all 64 bits.
		const bool wraps = *number < 0 && !c.isLong;
		return print(c, "llu", wraps ? static_cast<std::uint32_t>(*number) : static_cast<unsigned long long>(*number));
	}
	if (const auto* number = std::get_if<double>(&arg.value)) return c.kind == 'f' ? print(c, "f", *number) : "";
	const auto& text = std::get<std::string>(arg.value);
	return c.kind == 's' ? print(c, "s", text.c_str()) : text;  // a time, say, where a translation has seconds
}

}  // namespace

std::string format(std::string_view text, std::initializer_list<Arg> args) {
	std::string out;
	const Arg* next = args.begin();
	std::size_t at = 0;
	for (std::size_t percent; (percent = text.find('%', at)) != std::string_view::npos;) {
		out += text.substr(at, percent - at);
		const Conversion c = read(text, percent);
		at = c.end;
		if (c.kind == '%') {
			out += '%';
		} else if (std::string_view("diufs").find(c.kind) == std::string_view::npos || !c.kind) {
			// "5% damage" arrives here with a blank as its kind, and "% " is copied as it stands.
			// No argument is used up.
			out += text.substr(percent, c.end - percent);  // a plain per cent sign
		} else if (next != args.end()) {
			// The argument is used up even if its kind does not fit and nothing prints, so the
			// later ones keep their places.
			out += print(c, *next++);
		}
	}
	return out += text.substr(at);
}

std::vector<std::string> split(std::string_view text, std::string_view separator) {
	std::vector<std::string> pieces;
	std::size_t start = 0;
	// An empty separator would be found at the same place for ever.
	if (!separator.empty())
		for (std::size_t end; (end = text.find(separator, start)) != text.npos; start = end + separator.size())
			pieces.emplace_back(text.substr(start, end - start));
	// The rest after the last separator is always added, so "a|" gives "a" and "" and an empty
	// text gives one empty piece.
	pieces.emplace_back(text.substr(start));
	return pieces;
}

std::string percentEncoded(const std::string& value) {
	constexpr char digits[] = "0123456789ABCDEF";
	constexpr std::string_view plain = "-._~";
	std::string encoded;
	// Unsigned, because a negative char would be invalid for isalnum and as an index. Each byte of
	// a UTF-8 character is encoded by itself: "é" becomes "%C3%A9".
	for (const unsigned char c : value) {
		const bool stays = c < 128 && (std::isalnum(c) || plain.find(static_cast<char>(c)) != plain.npos);
		if (stays) {
			encoded += static_cast<char>(c);
		} else {
			encoded += {'%', digits[c >> 4], digits[c & 15]};
		}
	}
	return encoded;
}

}  // namespace eng
