// Reads what the other end sent, and trusts none of it: bytes that didn't arrive are zeros, rows that didn't arrive
// aren't there, and a text ends with its field.
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstring>
#include <span>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/core/Characters.h"
#include "net/MsgHead.h"

// A record's text field, which need not end with a zero.
template <std::size_t width>
std::string fieldText(const char (&field)[width]) {
	return std::string(field, strnlen(field, width));
}

// Fills a text field, and leaves room for the zero that ends it.
template <std::size_t width>
void fillText(char (&field)[width], const std::string& text) {
	const std::string fitting = eng::wholeCharacters(text, width - 1);
	std::memset(field, 0, width);
	std::memcpy(field, fitting.data(), fitting.size());
}

// A count, force or level that is to enter sums and products: no further from zero than `most`, which is far above what any
// server means.
inline int bounded(long long sent, long long most = 1'000'000) {
	return static_cast<int>(std::clamp(sent, -most, most));
}

// Of a list whose pages all stand in a view: a wrong number must not stop the game.
inline int boundedPages(long long sent) { return static_cast<int>(std::clamp(sent, 0LL, 1000LL)); }

// The rows of a record's list that have arrived, of the `count` that it announces. Only for the record as a handler
// gets it: a copy may be longer than what came.
template <class Row, std::size_t most>
std::span<const Row> arrived(const MsgHead& record, const Row (&list)[most], long long count) {
	static_assert(alignof(Row) == 1, "rows need #pragma pack(push, 1), and plain numbers are Packed ones");
	const long long before = reinterpret_cast<const char*>(list) - reinterpret_cast<const char*>(&record);
	const long long there = (record.usMsgSize - before) / static_cast<long long>(sizeof(Row));
	return {list, static_cast<std::size_t>(std::clamp(count, 0LL, std::clamp<long long>(there, 0, most)))};
}

// Ends a record that is to be sent after the first `count` rows of its last list.
template <class Row, std::size_t most>
void endAfter(MsgHead& record, const Row (&list)[most], std::size_t count) {
	const char* end = reinterpret_cast<const char*>(list + std::min(count, most));
	record.usMsgSize = static_cast<std::uint16_t>(end - reinterpret_cast<const char*>(&record));
}

// A received message as any record can be read from it: what didn't arrive is zero.
class PaddedMsg {
public:
	explicit PaddedMsg(const MsgHead& message) : _bytes(std::max<int>(message.usMsgSize, RECORD_MAX)) {
		std::memcpy(_bytes.data(), &message, message.usMsgSize);
	}
	const MsgHead& operator*() const { return *reinterpret_cast<const MsgHead*>(_bytes.data()); }

private:
	std::vector<char> _bytes;
};

class MsgReader {
public:
	// The message must outlive its reader. Offsets count from the start of the head.
	explicit MsgReader(const MsgHead& message)
	    : _bytes(reinterpret_cast<const char*>(&message)), _size(message.usMsgSize) {}

	std::size_t size() const { return _size; }
	std::uint16_t id() const { return at<MsgHead>(0).usMsgType; }

	// A number or a packed record.
	template <class T>
	T at(std::size_t offset) const {
		static_assert(std::is_trivially_copyable_v<T>);
		T value;
		std::memset(static_cast<void*>(&value), 0, sizeof(T));
		if (const std::size_t there = arrived(offset, sizeof(T))) {
			std::memcpy(static_cast<void*>(&value), _bytes + offset, there);
		}
		return value;
	}

	std::string text(std::size_t offset, std::size_t width) const {
		const std::size_t there = arrived(offset, width);
		return there ? std::string(_bytes + offset, strnlen(_bytes + offset, there)) : std::string();
	}

	// The rows of a list, which announces `count` of them.
	template <class Row>
	std::vector<Row> rows(std::size_t offset, long long count) const {
		const long long there = arrived(offset, _size) / sizeof(Row);
		std::vector<Row> rows;
		for (long long i = 0; i < std::min(count, there); ++i) rows.push_back(at<Row>(offset + i * sizeof(Row)));
		return rows;
	}

private:
	std::size_t arrived(std::size_t offset, std::size_t width) const {
		return offset < _size ? std::min(width, _size - offset) : 0;
	}

	const char* _bytes;
	std::size_t _size;
};
