#include "net/link/ClientSocket.h"

#include "engine/core/Log.h"

namespace wirlon {
namespace {

bool isOwn(const MsgHead& message) {
	return message.usMsgType >= MSG_CLIENT_CONNECTERR && message.usMsgType <= MSG_CLIENT_QUIT;
}

}  // namespace

bool ClientSocket::connect(const std::string& ip, int port, int seconds) {
	if (_socket) return false;
	++_connection;
	_socket = Socket::create(ip, port, seconds);
	if (_socket) return true;
	eng::log("ClientSocket::create error=============");
	connectionFailed();
	return false;
}

bool ClientSocket::processNetMsg() {
	if (!_socket->check()) {
		eng::log("_socket->check failure====%d", getIsConnect());
		onConnectionAbort();
		return false;
	}
	const MsgHead& message = *reinterpret_cast<const MsgHead*>(_frame.data());
	while (const int length = _socket->receiveMsg(_frame.data())) {
		// A shorter frame would be completed with the last one's bytes.
		const bool hasHead = length >= static_cast<int>(sizeof(MsgHead));
		if (hasHead && !isOwn(message)) _received.pushMsg(message);
	}
	_socket->flush();  // what the last pass couldn't send
	return true;
}

bool ClientSocket::sendMsg(const MsgHead& message) {
	if (!_socket) return false;
	_socket->sendMsg(&message, message.usMsgSize);
	return true;
}

void ClientSocket::closeSocket() {
	if (_socket) _socket->flush();
	_socket.reset();
}

void ClientSocket::connectionFailed() {
	eng::log("ClientSocket::connectionFailed");
	_received.pushMsg(MSG_CONNECTERR(CONNECT_FAILED, _connection));
}

void ClientSocket::onConnectionAbort() {
	eng::log("ClientSocket::onConnectionAbort");
	const int error = _socket->lastError();
	_socket.reset();
	eng::log("ClientSocket::serverErr=======%d", error);
	_received.pushMsg(MSG_CONNECTERR(error, _connection));
}

}  // namespace wirlon
