// Brings each received message to its handler. Managers and message classes register for their ids, so that nobody has
// to know them all.
#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <set>

#include "net/MgrNetMsg.h"

class MgrMsgProcess : public wirlon::IServer {
public:
	// Any record can be read from the message: what a short one lacks is zero.
	using Handler = std::function<void(const MsgHead&)>;

	MgrMsgProcess();

	void handle(std::uint16_t id, Handler);
	template <class Msg>  // a binding of NetMsg.h: each message is handled by a fresh one
	void handle() {
		handle(Msg::ID, [](const MsgHead& message) {
			Msg handling;
			handling.createMsg(message);
			handling.ProcessMsg();
		});
	}

	void prosssMsg(const MsgHead*) override;
	static void closeConnect();             // the waiting overlay, which the message's request has opened
	void keepConnect() { _keeps = true; }   // for a handler: this time the overlay stays open
	static void tellGuide(const MsgHead&);  // the new player's guide waits for some messages

private:
	std::map<std::uint16_t, Handler> _handlers;
	std::set<std::uint16_t> _unknown;  // ids already logged
	bool _keeps = false;               // the waiting overlay
};
