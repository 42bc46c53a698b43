/*
 * Takes packed texts apart, and rewrites and checks strings, without any state of its own.
 * OperatorRecy() hands on the pieces of split() with their index from 0.
 */
#include "content/DB_BaseItem.h"

#include <algorithm>
#include <cctype>
#include <cstring>

#include "engine/core/Format.h"

std::vector<std::string> DB_BaseItem::split(std::string text, const std::string& separator) {
	// Blanks go before the length is checked, so a text of nothing but blanks gives no pieces.
	std::erase(text, ' ');
	if (separator.empty() || text.size() < separator.size()) return {};
	std::vector<std::string> pieces = eng::split(text, separator);
	if (pieces.back().empty()) pieces.pop_back();
	return pieces;
}

void DB_BaseItem::OperatorRecy(const std::string& text, const std::string& separator,
                               const std::function<void(int index, std::string piece)>& take) {
	int index = 0;
	for (const std::string& piece : split(text, separator)) take(index++, piece);
}

std::string DB_BaseItem::replace_all(std::string text, const std::string& old, const std::string& with) {
	if (old.empty()) return text;
	// The search goes on behind the inserted text, so replacing "a" with "aa" comes to an end.
	for (std::size_t at = 0; (at = text.find(old, at)) != std::string::npos; at += with.size())
		text.replace(at, old.size(), with);
	return text;
}

bool DB_BaseItem::isNumber(const char* text) {
	if (!text) return false;
	if (*text == '+' || *text == '-') ++text;
	// A sign alone is no number, nor is "1.5".
	return *text && std::all_of(text, text + std::strlen(text), [](unsigned char c) { return std::isdigit(c); });
}
