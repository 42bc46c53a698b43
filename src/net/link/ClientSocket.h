// The game's connection to whichever server it talks to: brings received frames into a queue, and reports there when
// the connection breaks or can't be made.
#pragma once

#include <array>
#include <memory>
#include <string>

#include "net/link/RouterPort.h"
#include "net/link/Socket.h"

namespace wirlon {

class ClientSocket {
public:
	explicit ClientSocket(IRouterPort& received) : _received(received) {}

	bool connect(const std::string& ip, int port, int seconds);  // blocks for so long at most
	bool getIsConnect() const { return _socket != nullptr; }
	std::uint32_t connection() const { return _connection; }  // counts the calls of connect(); its errors carry it

	bool processNetMsg();          // receives all there is; false when the connection turned out to be broken
	bool sendMsg(const MsgHead&);  // false without a connection; a broken one is found by the next processNetMsg()
	void closeSocket();

private:
	void connectionFailed();
	void onConnectionAbort();

	IRouterPort& _received;
	std::unique_ptr<Socket> _socket;
	std::uint32_t _connection = 0;
	std::array<char, Socket::FRAME_MAX> _frame{};
};

}  // namespace wirlon
