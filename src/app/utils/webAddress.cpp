#include "app/utils/webAddress.h"

#include <cctype>
#include <string_view>

namespace {

std::string percentEncoded(const std::string& value) {
	constexpr char digits[] = "0123456789ABCDEF";
	constexpr std::string_view plain = "-._~";
	std::string encoded;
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

}  // namespace

std::string webAddress(const std::string& pattern, std::initializer_list<std::string> values) {
	std::string address = pattern;
	std::size_t at = 0;
	for (const std::string& value : values) {
		at = address.find("%s", at);
		if (at == std::string::npos) break;
		const std::string encoded = percentEncoded(value);
		address.replace(at, 2, encoded);
		at += encoded.size();
	}
	return address;
}
