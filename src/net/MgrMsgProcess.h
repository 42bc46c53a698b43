// Brings each received message to its handler. Managers register the handlers of the messages that they are about, in
// init() or, without one, in their constructor; so nobody has to know them all.
#pragma once

#include <cstdint>
#include <functional>
#include <initializer_list>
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

	// ---- to ask and wait for the answer with this id. What costs something, or leads elsewhere, is asked for once: not again
	// before the player has seen what came of it. False: it wasn't sent, also by the rule of MgrNetMsg::sendMsg(). Only of a
	// lost line has he been told.
	bool askOnce(const MsgHead& request, std::uint16_t answer);
	bool askOnce(const wirlon::NetMsg& request, std::uint16_t answer);
	void await(std::uint16_t answer, bool on = true);  // of what has gone out otherwise, as by MgrNetMsg::sendAlways()
	// Whether any of them is still to come. None is after ten seconds, nor once the player has come back from a lost line.
	bool awaits(std::initializer_list<std::uint16_t> answers) const;

	// For managers that wait for more than that: after a lost connection, once the server has taken the player back, it is
	// awaited no more. Screens have LayerBase::onReturn().
	void onReturn(std::function<void()> free) { _returns.push_back(std::move(free)); }
	void tellReturn();  // to the managers, then to the screens; also when the player was away for a while

	void prosssMsg(const MsgHead*) override;
	static void closeConnect();             // the waiting overlay, which the message's request has opened
	void keepConnect() { _keeps = true; }   // for a handler: this time the overlay stays open
	static void tellGuide(const MsgHead&);  // the new player's guide waits for some messages

private:
	bool mayAsk(std::uint16_t answer) const;  // once

	std::map<std::uint16_t, Handler> _handlers;
	std::map<std::uint16_t, std::int64_t> _awaited;  // until when, in steadyMillis(), by the answers' ids
	std::vector<std::function<void()>> _returns;
	std::set<std::uint16_t> _unknown;  // ids already logged
	bool _keeps = false;               // the waiting overlay
};
