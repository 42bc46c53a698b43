#include "net/MgrNetMsg.h"

#include <algorithm>
#include <iterator>

#include "app/dialogs/LayerTip.h"
#include "app/frame/LayerBase.h"
#include "net/NetMsg.h"
#include "net/link/NetServer.h"
#include "net/messages/BoardRecords.h"
#include "net/messages/LoginRecords.h"
#include "net/messages/RaidRecords.h"
#include "net/messages/StageRecords.h"
#include "net/messages/UnlimitRecords.h"

namespace {

constexpr int PORT_RECEIVED = 1;
constexpr int PORT_TO_SEND = 2;
constexpr int STRING_CONNECTION_LOST = 18042;

template <std::size_t count>
bool isOneOf(const std::uint16_t (&ids)[count], std::uint16_t id) {
	return std::find(std::begin(ids), std::end(ids), id) != std::end(ids);
}

// Heartbeats, the logins, and what fights send by themselves.
constexpr std::uint16_t unwaited[] = {wirlon::MSG_ACTIVE, MSG_LOGIN_LS::ID, MSG_LOGIN::ID, MSG_REQ_SYNC_PVP_BATTLE::ID,
                                      BoardRequest::ID};
// The messages that bring the connection back.
constexpr std::uint16_t logins[] = {MSG_LOGIN_LS::ID, MSG_LOGIN::ID, MSG_RELOGIN::ID};
// The answers to the end of a fight, which is kept until one comes.
constexpr std::uint16_t settlements[] = {MSG_RESP_QUIT_STAGE::ID, MSG_RESP_QUIT_PVP::ID, MSG_RESP_QUIT_UNLIMIT::ID};
constexpr std::uint16_t raidReport = MSG_REQ_SYNC_PVP_BATTLE::ID;  // two in a second say different things

}  // namespace

MgrNetMsg::MgrNetMsg()
    : _router(std::make_unique<wirlon::MsgRouter>()),
      _received(_router->acquirePort(PORT_RECEIVED)),
      _toSend(_router->acquirePort(PORT_TO_SEND)),
      _server(std::make_unique<wirlon::NetServer>(*_received, *_toSend)) {}

MgrNetMsg::~MgrNetMsg() = default;

bool MgrNetMsg::init() { return _server->init(); }

void MgrNetMsg::regesitServer(wirlon::IServer* server) { _servers.insert(server); }

void MgrNetMsg::loop() {
	while (const wirlon::MsgPtr message = _received->takeMsg()) {
		if (outdated(*message)) continue;
		if (isOneOf(settlements, message->usMsgType)) clearPrepareSendMsg();
		for (wirlon::IServer* server : _servers) server->prosssMsg(message.get());
	}
}

// The loss of a connection that another has replaced meanwhile: the login server's, when the game server's stands.
bool MgrNetMsg::outdated(const MsgHead& message) const {
	return message.usMsgType == MSG_CLIENT_CONNECTERR && message.unParam != 0 &&
	       message.unParam != _server->connection();
}

bool MgrNetMsg::sendMsg(const MsgHead& message) {
	if (repeatsTooFast(message)) {
		log("MgrNetMsg::sendMsg is to fast !!");
		return false;
	}
	log("sendMsg 134: usMsgType=%d, usMsgSize=%d, unSeqId=%d", message.usMsgType, message.usMsgSize, message.unSeqId);
	if (!isOneOf(unwaited, message.usMsgType)) showConnect();
	if (_server->reconnecting() && !isOneOf(logins, message.usMsgType)) {
		LayerTip::OpenDialog(STRING_CONNECTION_LOST);
	}
	_toSend->pushMsg(message);
	return true;
}

bool MgrNetMsg::repeatsTooFast(const MsgHead& message) {
	const std::int64_t now = wallSeconds();
	const bool repeats =
	    message.usMsgType == _lastType && message.usMsgType != raidReport && !isOneOf(logins, message.usMsgType);
	if (repeats && now - _lastSent < 1) return true;
	_lastSent = now;
	_lastType = message.usMsgType;
	return false;
}

void MgrNetMsg::ask(std::uint16_t id) { sendMsg(MsgHead{sizeof(MsgHead), id}); }

void MgrNetMsg::sendAlways(const MsgHead& message) {
	if (message.usMsgType == _lastType) ask(wirlon::MSG_ACTIVE);
	sendMsg(message);
	ask(wirlon::MSG_ACTIVE);
}

void MgrNetMsg::sendMsg(const wirlon::NetMsg& message) {
	const MsgHead& head = message.head();
	if (head.usMsgType != MSG_REQ_Room_Rank::ID) showConnect();
	log("sendMsg 147: usMsgType=%d, usMsgSize=%d, unSeqId=%d", head.usMsgType, head.usMsgSize, head.unSeqId);
	_toSend->pushMsg(head);
}

void MgrNetMsg::sendMsgToOwner(const MsgHead& message) const { _received->pushMsg(message); }

void MgrNetMsg::showConnect() { openScreen(TypeLayerConnect); }

bool MgrNetMsg::connectLs(const std::string& ip, int port) { return _server->connect(ip, port, CONNECT_SECONDS); }

bool MgrNetMsg::connectGs(const std::string& ip, int port, int seconds) {
	log("MgrLogin::connectGs ip = %s, port = %u", ip.c_str(), port);
	return _server->connect(ip, port, seconds);
}

void MgrNetMsg::closeSocket() { _server->waitClose(); }
void MgrNetMsg::setActiveSeqFlag(bool on, bool reset) { _server->setActiveSeqFlag(on, reset); }
void MgrNetMsg::setSeqId(std::uint32_t last) { _server->setSeqId(last); }
void MgrNetMsg::setReconnecting(bool reconnecting) { _server->setReconnecting(reconnecting); }
void MgrNetMsg::setOpenPrepareMsgModel(bool resend) {
	if (resend) _lastType = 0;  // to ask anew for what is dropped is no repeat
	_server->setOpenPrepareMsgModel(resend);
}
void MgrNetMsg::clearSendMsg() { _server->clearSendMsg(); }
bool MgrNetMsg::clearPrepareSendMsg() { return _server->clearPrepareSendMsg(); }
