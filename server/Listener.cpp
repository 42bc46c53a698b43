#include "Listener.h"

#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

Listener::~Listener() {
	if (_socket >= 0) ::close(_socket);
}

void Listener::open() {
	if (_socket < 0) bind();
	_listening = _socket >= 0 && listen(_socket, 8) == 0;
}

void Listener::close() {
	if (!_listening) return;
	_listening = false;
	::close(_socket);
	bind();
}

void Listener::bind() {
	_socket = ::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC | SOCK_NONBLOCK, 0);
	const int on = 1;
	setsockopt(_socket, SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);

	sockaddr_in address{};
	address.sin_family = AF_INET;
	address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
	address.sin_port = htons(_port);
	socklen_t length = sizeof address;
	auto* any = reinterpret_cast<sockaddr*>(&address);
	if (::bind(_socket, any, length) == 0 && getsockname(_socket, any, &length) == 0) {
		_port = ntohs(address.sin_port);
	} else {
		::close(_socket);
		_socket = -1;
	}
}

int Listener::accept() { return _listening ? accept4(_socket, nullptr, nullptr, SOCK_CLOEXEC) : -1; }
