/*
 * Connects on a non-blocking descriptor and lets poll() do the waiting; afterwards each call does
 * what the system allows at once. Outgoing bytes gather in _out, which flush() empties from the
 * front. Incoming ones go through the ring, from which receiveMsg() copies whole frames. When
 * sending fails the connection is shut down, but the reader can still empty it before check()
 * reports the end.
 */
#include "net/link/Socket.h"

#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstring>

#include "engine/core/Log.h"

namespace wirlon {
namespace {

bool setOption(int descriptor, int level, int option, int value) {
	return setsockopt(descriptor, level, option, &value, sizeof(value)) == 0;
}

}  // namespace

std::unique_ptr<Socket> Socket::create(const std::string& ip, int port, int timeoutSeconds, int silenceSeconds) {
	sockaddr_in address{};
	address.sin_family = AF_INET;
	address.sin_port = htons(static_cast<std::uint16_t>(port));
	if (port > 65535 || inet_pton(AF_INET, ip.c_str(), &address.sin_addr) != 1) return nullptr;

	const int descriptor = ::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, IPPROTO_TCP);
	if (descriptor < 0) return nullptr;
	// Owns the descriptor from here on, so each return below closes it.
	std::unique_ptr<Socket> socket(new Socket(descriptor));
	if (!setOption(descriptor, SOL_SOCKET, SO_KEEPALIVE, 1) || !setOption(descriptor, IPPROTO_TCP, TCP_NODELAY, 1))
		return nullptr;
	const int result = ::connect(descriptor, reinterpret_cast<const sockaddr*>(&address), sizeof(address));
	// A non-blocking connect usually answers EINPROGRESS, which hasError() lets pass.
	if (result != 0 && socket->hasError()) return nullptr;
	if (!socket->waitConnected(timeoutSeconds)) return nullptr;
	socket->limitSilence(silenceSeconds);  // not before: it would cut the wait for the connection, too
	return socket;
}

bool Socket::waitConnected(int timeoutSeconds) {
	pollfd waiting{_descriptor, POLLOUT, 0};
	int ready;
	do { ready = ::poll(&waiting, 1, timeoutSeconds * 1000); } while (ready < 0 && errno == EINTR);
	if (ready <= 0) return false;

	// A refused connection is writable too.
	int error = 0;
	socklen_t size = sizeof(error);
	if (::getsockopt(_descriptor, SOL_SOCKET, SO_ERROR, &error, &size) != 0) return false;
	// hasError() reads errno, so the socket's own error has to be put there first.
	errno = error;
	return error == 0 || !hasError();
}

// The system counts only while something that was sent isn't acknowledged, so an idle line needs its probes.
void Socket::limitSilence(int seconds) {
	// With 20 seconds, unacknowledged data ends the connection after 20000 ms, and an idle line is
	// probed after 10 seconds.
	setOption(_descriptor, IPPROTO_TCP, TCP_USER_TIMEOUT, seconds * 1000);
	setOption(_descriptor, IPPROTO_TCP, TCP_KEEPINTVL, seconds / 2);
	setOption(_descriptor, IPPROTO_TCP, TCP_KEEPIDLE, seconds / 2);
}

Socket::~Socket() {
	hangUp();
	::close(_descriptor);
}

// To be called right after the failed call, before anything else changes errno. The three codes
// that only mean "not yet" are kept in _error too.
bool Socket::hasError() {
	_error = errno;
	if (_error == EAGAIN || _error == EINPROGRESS || _error == EINTR) return false;
	eng::log("Socket::hasError erro = %d, fd = %d", _error, _descriptor);
	return true;
}

// What has arrived can still be read; then check() finds the end.
void Socket::hangUp() { ::shutdown(_descriptor, SHUT_RDWR); }

// MSG_PEEK leaves the byte for fill(). 0 means the end, while -1 with EAGAIN only means that
// nothing has arrived.
bool Socket::check() {
	char byte;
	const ssize_t got = ::recv(_descriptor, &byte, 1, MSG_PEEK);
	return got > 0 || (got < 0 && !hasError());
}

bool Socket::sendMsg(const void* data, int length) {
	const int size = static_cast<int>(_out.size());
	if (_pending + length > size && !flush()) return false;
	// A message is buffered whole or not at all. With 8000 bytes pending and 300 to add, flush()
	// has to free at least 108 of the 8192, or the connection is given up.
	if (_pending + length > size) {
		hangUp();
		return false;
	}
	std::memcpy(_out.data() + _pending, data, length);
	_pending += length;
	return flush();
}

bool Socket::flush() {
	if (_pending == 0) return true;
	const ssize_t sent = ::send(_descriptor, _out.data(), _pending, MSG_NOSIGNAL);
	if (sent < 0) {
		if (!hasError()) return true;
		hangUp();
		return false;
	}
	_pending -= static_cast<int>(sent);
	std::memmove(_out.data(), _out.data() + sent, _pending);
	return true;
}

int Socket::receiveMsg(char* frame) {
	for (bool filled = false;; filled = true) {
		const int length = frameLength();
		// Without a usable length the start of the next frame can't be found, so all that is
		// buffered goes.
		if (length < 1 || length > FRAME_MAX) {
			_start = _count = 0;
			return 0;
		}
		if (length <= _count) {
			cut(frame, length);
			return length;
		}
		if (filled) return 0;
		fill();
	}
}

void Socket::fill() {
	while (_count < RING_SIZE) {
		const int end = (_start + _count) % RING_SIZE;
		// recv() needs an unbroken stretch: with _start 60000 and _count 2000, end is 62000 and
		// room 3536; the next round goes on at 0.
		const int room = std::min(RING_SIZE - _count, RING_SIZE - end);
		const ssize_t got = ::recv(_descriptor, _ring.data() + end, room, 0);
		if (got < 0) hasError();
		if (got <= 0) return;
		_count += static_cast<int>(got);
	}
}

// A frame opens with its length, little-endian; two bytes are needed to know it.
int Socket::frameLength() const {
	// More than _count, so receiveMsg() reads on instead of cutting.
	if (_count < 2) return 2;
	const auto byte = [this](int at) { return static_cast<unsigned char>(_ring[at % RING_SIZE]); };
	return byte(_start) | byte(_start + 1) << 8;
}

void Socket::cut(char* frame, int length) {
	// A frame of 1000 bytes at 65000 takes 536 from the ring's end and 464 from its beginning;
	// _start becomes 464.
	const int first = std::min(length, RING_SIZE - _start);
	std::memcpy(frame, _ring.data() + _start, first);
	std::memcpy(frame + first, _ring.data(), length - first);
	_start = (_start + length) % RING_SIZE;
	_count -= length;
}

}  // namespace wirlon
