// A line of a script, cut into words. Quotes hold words with blanks together; # begins a remark.
#pragma once

#include <charconv>
#include <stdexcept>
#include <string>
#include <system_error>
#include <vector>

struct Words : std::vector<std::string> {
	using vector::vector;
	const std::string& at(std::size_t i) const {
		if (i < size()) return (*this)[i];
		throw std::runtime_error(empty() ? "a word is missing" : "a word is missing after " + back());
	}
};

Words wordsOf(const std::string& line);

template <class Number>
Number numberOf(const std::string& word) {
	Number number{};
	const char* end = word.data() + word.size();
	const auto [read, fault] = std::from_chars(word.data(), end, number);
	if (fault != std::errc{} || read != end) throw std::runtime_error("\"" + word + "\" isn't a number that fits here");
	return number;
}
