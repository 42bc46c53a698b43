// Brings each received message to its handler. Managers register the handlers of the messages that they are about, in
// init() or, without one, in their constructor; so nobody has to know them all.
#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <set>
#include <utility>
#include <vector>

#include "net/MgrNetMsg.h"

class MgrMsgProcess : public wirlon::IServer {
public:
	using Handler = std::function<void(const MsgHead&)>;

	MgrMsgProcess();

	// Two handlers for one message throw a std::logic_error. What didn't arrive of a record reads as zero.
	template <class Record>
	void handle(void (*handler)(const Record&)) {
		handle(Record::ID, [handler](const MsgHead& message) { handler(static_cast<const Record&>(message)); });
	}
	void handle(std::uint16_t id, Handler);  // of a message that is a head only

	// For managers that wait for an answer: after a lost connection, once the server has taken the player back, it is
	// awaited no more. Screens have LayerBase::onReturn().
	void onReturn(std::function<void()> free) { _returns.push_back(std::move(free)); }
	void tellReturn() const;  // to the managers, then to the screens; also when the player was away for a while

	void prosssMsg(const MsgHead*) override;
	static void closeConnect();             // the waiting overlay, which the message's request has opened
	void keepConnect() { _keeps = true; }   // for a handler: this time the overlay stays open
	static void tellGuide(const MsgHead&);  // the new player's guide waits for some messages

private:
	std::map<std::uint16_t, Handler> _handlers;
	std::vector<std::function<void()>> _returns;
	std::set<std::uint16_t> _unknown;  // ids already logged
	bool _keeps = false;               // the waiting overlay
};
