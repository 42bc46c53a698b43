#include "Connection.h"

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cmath>
#include <cstring>

#include "engine/core/Clock.h"

Connection::Connection(int socket) : _socket(socket) {
	const int on = 1;
	setsockopt(_socket, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
}

Connection::~Connection() { close(); }

void Connection::close() {
	flush();
	if (_socket >= 0) ::close(_socket);
	_socket = -1;
}

void Connection::pass() {
	receive();
	flush();
	if (_passesLeft >= 0 && _held.empty() && _passesLeft-- == 0) close();
}

void Connection::receive() {
	char bytes[4096];
	while (open()) {
		const ssize_t size = recv(_socket, bytes, sizeof bytes, MSG_DONTWAIT);
		if (size > 0) {
			_in.append(bytes, size);
		} else if (size == 0 || (errno != EAGAIN && errno != EINTR)) {
			close();
		} else if (errno == EAGAIN) {
			return;
		}
	}
}

std::optional<std::string> Connection::take() {
	std::uint16_t size = 0;
	if (_in.size() < sizeof(MsgHead)) return {};
	std::memcpy(&size, _in.data(), sizeof size);
	if (size < sizeof(MsgHead)) {  // the stream can't be cut any more
		close();
		_in.clear();
		return {};
	}
	if (_in.size() < size) return {};
	std::string message = _in.substr(0, size);
	_in.erase(0, size);
	return message;
}

void Connection::send(const MsgHead& message) {
	send(std::string(reinterpret_cast<const char*>(&message), message.usMsgSize));
}

void Connection::send(const std::string& bytes) {
	const float seconds = std::uniform_real_distribution(_late.least, _late.most)(_random);
	_held.emplace_back(eng::steadyMillis() + std::lround(seconds * 1000), bytes);
}

void Connection::flush() {
	for (; !_held.empty() && _held.front().first <= eng::steadyMillis(); _held.pop_front())
		_out += _held.front().second;
	while (open() && !_out.empty()) {
		const ssize_t size = ::send(_socket, _out.data(), _out.size(), MSG_DONTWAIT | MSG_NOSIGNAL);
		if (size <= 0) return;
		_out.erase(0, size);
	}
}
