// Fills values into texts that come from the content, and cuts them into pieces: safe whatever such a text holds.
#pragma once

#include <concepts>
#include <initializer_list>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace eng {

struct Arg {
	template <std::integral T>
	Arg(T number) : value(static_cast<long long>(number)) {}
	Arg(double number) : value(number) {}
	Arg(const char* text) : value(std::string(text ? text : "")) {}
	Arg(std::string_view text) : value(std::string(text)) {}
	Arg(const std::string& text) : value(text) {}

	std::variant<long long, double, std::string> value;
};

// Knows %d %i %u %llu %s %f and %%, with flags, width and precision as printf has them. An argument that is missing
// or of the wrong kind prints nothing, surplus ones are ignored.
std::string format(std::string_view text, std::initializer_list<Arg> args);

// All pieces between separators, empty ones too, with their blanks: "a, " gives "a" and " ". Without a separator it is one.
std::vector<std::string> split(std::string_view text, std::string_view separator);

std::string percentEncoded(const std::string& value);  // as a value stands in a web address

}  // namespace eng
