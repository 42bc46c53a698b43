// Ties a message's record to its id and to the code that handles it: each Msg* class derives from one binding.
#pragma once

#include <algorithm>
#include <cstring>

#include "net/MsgHead.h"

namespace wirlon {

class NetMsg {
public:
	NetMsg() = default;
	NetMsg(const NetMsg&) = delete;  // the bindings point into their buffer
	NetMsg& operator=(const NetMsg&) = delete;
	virtual ~NetMsg() = default;

	// Takes a received message's bytes; the rest of the buffer is zero. False when they are too many.
	virtual bool createMsg(const char* data, std::uint16_t length) {
		if (length >= sizeof(_buffer)) return false;
		std::memset(_buffer, 0, sizeof(_buffer));
		std::memcpy(_buffer, data, length);
		return true;
	}
	virtual bool initMsg() {
		std::memset(_buffer, 0, sizeof(_buffer));
		return true;
	}
	virtual void ProcessMsg() = 0;

	const MsgHead& head() const { return *reinterpret_cast<const MsgHead*>(_buffer); }

protected:
	char _buffer[6144] = {};
};

template <class Record, std::uint16_t id>
class TNetMsg : public NetMsg {
	static_assert(sizeof(Record) < sizeof(_buffer) && alignof(Record) == 1);

public:
	static constexpr std::uint16_t ID = id;

	TNetMsg() { TNetMsg::initMsg(); }

	// An empty record, ready to be filled and sent.
	bool initMsg() override {
		NetMsg::initMsg();
		_record->usMsgSize = sizeof(Record);
		_record->usMsgType = id;
		return true;
	}

	// False when the message is shorter than the record; what there is can be read all the same.
	bool createMsg(const char* data, std::uint16_t length) override {
		return NetMsg::createMsg(data, length) && head().usMsgSize >= sizeof(Record);
	}

	// Takes a record or a received message; what a short one lacks is zero.
	bool createMsg(const MsgHead& message) {
		NetMsg::initMsg();
		const std::size_t size = std::min<std::size_t>(message.usMsgSize, sizeof(Record));
		std::memcpy(_buffer, &message, size);
		_record->usMsgSize = static_cast<std::uint16_t>(size);  // so that nobody reads on behind the record
		return true;
	}

	Record& record() { return *_record; }

protected:
	Record* const _record = reinterpret_cast<Record*>(_buffer);
};

}  // namespace wirlon
