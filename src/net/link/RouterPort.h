// The message queues between the network thread and the game's own. What goes in is a copy, and who takes it out owns it.
#pragma once

#include <deque>
#include <map>
#include <memory>

#include "net/MsgHead.h"
#include "net/link/Locks.h"

namespace wirlon {

struct MsgFree {
	void operator()(MsgHead* message) const { ::operator delete(message); }
};
using MsgPtr = std::unique_ptr<MsgHead, MsgFree>;  // a block of exactly usMsgSize bytes

MsgPtr copyMsg(const MsgHead&);

class IRouterPort {
public:
	virtual ~IRouterPort() = default;
	virtual int getPort() const = 0;
	virtual int getMsgAmount() = 0;

	// Sizes below a head's and above 65529 are ignored.
	virtual void pushMsg(const MsgHead&) = 0;
	virtual void pushFrontMsg(MsgPtr) = 0;           // back to where it was taken from
	virtual MsgPtr takeMsg() = 0;                    // null when there is none
	virtual bool checkMsgExist(const MsgHead&) = 0;  // one of the same id and size waits

	// Beside the queue: the newest message to be sent again after a reconnection, under the first one's sequence
	// number. Of a raid all are held, in their order: only together they tell how it went.
	virtual void insertMsgToPrepareQueue(MsgPtr) = 0;
	virtual MsgPtr takePrepareMsg() = 0;
};

class RouterPort : public IRouterPort {
public:
	explicit RouterPort(int port) : _port(port) {}

	int getPort() const override { return _port; }
	int getMsgAmount() override;
	void pushMsg(const MsgHead&) override;
	void pushFrontMsg(MsgPtr) override;
	MsgPtr takeMsg() override;
	bool checkMsgExist(const MsgHead&) override;
	void insertMsgToPrepareQueue(MsgPtr) override;
	MsgPtr takePrepareMsg() override;

private:
	const int _port;
	base::CriticalSection _lock;
	std::deque<MsgPtr> _messages;
	std::deque<MsgPtr> _prepared;
};

// Owns the queues and finds them by number.
class MsgRouter {
public:
	IRouterPort* acquirePort(int port);  // created when it is new

private:
	std::map<int, std::unique_ptr<IRouterPort>> _ports;
};

}  // namespace wirlon
