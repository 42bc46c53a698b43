// Counts and cuts UTF-8 texts by whole characters.
#pragma once

#include <algorithm>
#include <string>
#include <string_view>

namespace eng {

inline bool startsCharacter(char byte) { return (byte & 0xC0) != 0x80; }

inline int characters(std::string_view utf8) {
	return static_cast<int>(std::count_if(utf8.begin(), utf8.end(), startsCharacter));
}

inline std::string_view firstCharacters(std::string_view utf8, int count) {
	for (std::size_t i = 0; i < utf8.size(); ++i)
		if (startsCharacter(utf8[i]) && count-- <= 0) return utf8.substr(0, i);
	return utf8;
}

// As many as fit into so many bytes.
inline std::string wholeCharacters(const std::string& utf8, std::size_t bytes) {
	while (bytes && bytes < utf8.size() && !startsCharacter(utf8[bytes])) --bytes;
	return utf8.substr(0, bytes);
}

}  // namespace eng
