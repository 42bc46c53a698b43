/*
 * Fills the placeholders of a pattern from left to right. Values beyond the last placeholder are
 * dropped, and placeholders beyond the last value stay.
 */
#include "app/utils/webAddress.h"

#include "engine/core/Format.h"

std::string webAddress(const std::string& pattern, std::initializer_list<std::string> values) {
	std::string address = pattern;
	std::size_t at = 0;
	for (const std::string& value : values) {
		at = address.find("%s", at);
		if (at == std::string::npos) break;
		const std::string encoded = eng::percentEncoded(value);
		address.replace(at, 2, encoded);
		// The search goes on behind the value, not inside it.
		at += encoded.size();
	}
	return address;
}
