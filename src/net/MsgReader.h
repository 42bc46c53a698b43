// Reads what a server sent, and trusts none of it: bytes that didn't arrive are zeros, rows that didn't arrive aren't
// there, and a text ends with its field.
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstring>
#include <string>
#include <type_traits>
#include <vector>

#include "net/MsgHead.h"

// A record's text field, which need not end with a zero.
template <std::size_t width>
std::string fieldText(const char (&field)[width]) {
	return std::string(field, strnlen(field, width));
}

class MsgReader {
public:
	// The message must outlive its reader. Offsets count from the start of the head.
	explicit MsgReader(const MsgHead& message)
	    : _bytes(reinterpret_cast<const char*>(&message)), _size(message.usMsgSize) {}

	std::size_t size() const { return _size; }

	// A number or a packed record.
	template <class T>
	T at(std::size_t offset) const {
		static_assert(std::is_trivially_copyable_v<T>);
		T value;
		std::memset(static_cast<void*>(&value), 0, sizeof(T));
		if (offset < _size)
			std::memcpy(static_cast<void*>(&value), _bytes + offset, std::min(sizeof(T), _size - offset));
		return value;
	}

	std::string text(std::size_t offset, std::size_t width) const {
		if (offset >= _size) return {};
		return std::string(_bytes + offset, strnlen(_bytes + offset, std::min(width, _size - offset)));
	}

	// The rows of a list, which announces `count` of them.
	template <class Row>
	std::vector<Row> rows(std::size_t offset, long long count) const {
		const long long arrived = offset < _size ? (_size - offset) / sizeof(Row) : 0;
		std::vector<Row> rows;
		for (long long i = 0; i < std::min(count, arrived); ++i) rows.push_back(at<Row>(offset + i * sizeof(Row)));
		return rows;
	}

private:
	const char* _bytes;
	std::size_t _size;
};
