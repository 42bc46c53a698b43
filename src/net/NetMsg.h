// A buffer in which a request is built whose length is known only at the end.
#pragma once

#include "net/MsgHead.h"

namespace wirlon {

class NetMsg {
public:
	NetMsg() = default;
	NetMsg(const NetMsg&) = delete;  // the record points into its buffer
	NetMsg& operator=(const NetMsg&) = delete;
	virtual ~NetMsg() = default;

	const MsgHead& head() const { return *reinterpret_cast<const MsgHead*>(_buffer); }

protected:
	char _buffer[RECORD_MAX] = {};
};

template <class Record>
class TNetMsg : public NetMsg {
public:
	TNetMsg() : _record(new (_buffer) Record{}) {}
	Record& record() { return *_record; }

private:
	Record* const _record;
};

}  // namespace wirlon
