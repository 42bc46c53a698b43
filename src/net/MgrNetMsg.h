// The game's way to its servers: takes every message that goes out, and once a frame hands round those that came in.
#pragma once

#include <cstdint>
#include <memory>
#include <set>
#include <string>

#include "net/MsgHead.h"

namespace wirlon {

class IRouterPort;
class MsgRouter;
class NetMsg;
class NetServer;

// Hears every message that comes in. The message is gone after the call.
class IServer {
public:
	virtual ~IServer() = default;
	virtual void prosssMsg(const MsgHead*) = 0;
};

}  // namespace wirlon

class MgrNetMsg {
public:
	MgrNetMsg();
	~MgrNetMsg();

	bool init();  // starts the network thread
	void regesitServer(wirlon::IServer*);
	void loop();

	// ---- messages. All send a copy of the whole record and open the waiting overlay, with a few exceptions.

	// The usual way; what costs something goes by MgrMsgProcess::askOnce(). What has the id of the message just before, in the
	// same second, is dropped; the answer is then false.
	bool sendMsg(const MsgHead&);
	void ask(std::uint16_t id);  // a request that is a head only, in the same way
	// For what a touch may rightly ask for again at once: another page, tab or channel, a second friend's gift, and what a
	// screen needs when it opens, as it may be closed and opened again. Never dropped, as a heartbeat goes between.
	void sendAlways(const MsgHead&);
	void sendMsg(const wirlon::NetMsg&);        // never dropped either
	void sendMsgToOwner(const MsgHead&) const;  // the game to itself, heard with the next loop()
	void showConnect();                         // the waiting overlay

	// ---- the connection. Connecting blocks; a failure is also reported as MSG_CLIENT_CONNECTERR.
	static constexpr int CONNECT_SECONDS = 30;                                       // the longest wait
	bool connectLs(const std::string& ip, int port);                                 // the login server
	bool connectGs(const std::string& ip, int port, int seconds = CONNECT_SECONDS);  // the game server
	void closeSocket();                                                              // within 50 ms
	void setActiveSeqFlag(bool on, bool reset);  // heartbeats; a reset numbers messages from 1 again
	void setSeqId(std::uint32_t last);           // the next message carries last + 1

	// ---- reconnecting: results sent meanwhile are held, and sent again once the server has accepted the player
	void setReconnecting(bool);                // the login manager's state, told to the network thread
	void setOpenPrepareMsgModel(bool resend);  // the held result goes out, whatever else waits is dropped
	void clearSendMsg();
	bool clearPrepareSendMsg();  // true: the end of a fight was held, which the server may not have heard

private:
	bool repeatsTooFast(const MsgHead&);
	bool outdated(const MsgHead&) const;

	std::set<wirlon::IServer*> _servers;
	std::unique_ptr<wirlon::MsgRouter> _router;
	wirlon::IRouterPort* _received;
	wirlon::IRouterPort* _toSend;
	std::unique_ptr<wirlon::NetServer> _server;  // after the queues that it uses
	std::int64_t _lastSent = 0;                  // seconds
	std::uint16_t _lastType = 0;
};
