// A message without a record: bytes put where the game reads them.
#pragma once

#include <cstring>
#include <string>

#include "net/MsgReader.h"

inline std::string bytesOf(const MsgHead& record) { return {reinterpret_cast<const char*>(&record), record.usMsgSize}; }

// Offsets count from the start of the head; what isn't put is zero.
class Reply {
public:
	Reply(std::uint16_t id, std::uint16_t size) : _bytes(size, '\0') { put(0, size).put(2, id); }

	template <class T>
	Reply& put(std::size_t offset, T value) {
		if (offset + sizeof value <= _bytes.size()) std::memcpy(&_bytes[offset], &value, sizeof value);
		return *this;
	}
	Reply& text(std::size_t offset, std::size_t width, const std::string& text) {
		_bytes.replace(offset, std::min(width, text.size()), text, 0, width);
		return *this;
	}
	const std::string& bytes() const { return _bytes; }

private:
	std::string _bytes;
};
