// The other end of a connection: a server on a free port that does what a test tells it.
#pragma once

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <linux/filter.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <string>

#include "net/MsgHead.h"

// A message of this size and id whose body counts up from 1.
inline std::string message(std::uint16_t id, std::uint16_t size = sizeof(MsgHead), std::uint32_t number = 0) {
	const MsgHead head{size, id, number};
	std::string bytes(reinterpret_cast<const char*>(&head), sizeof(head));
	while (bytes.size() < size) bytes += static_cast<char>(bytes.size() - sizeof(head) + 1);
	return bytes.substr(0, size);
}

inline const MsgHead& headOf(const std::string& bytes) { return *reinterpret_cast<const MsgHead*>(bytes.data()); }

class Peer {
public:
	explicit Peer(int backlog = 8) : _listener(::socket(AF_INET, SOCK_STREAM, 0)) {
		const int on = 1;
		::setsockopt(_listener, SOL_SOCKET, SO_REUSEADDR, &on, sizeof(on));
		sockaddr_in address{};
		address.sin_family = AF_INET;
		address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
		socklen_t size = sizeof(address);
		EXPECT_EQ(::bind(_listener, reinterpret_cast<sockaddr*>(&address), size), 0);
		EXPECT_EQ(::listen(_listener, backlog), 0);
		::getsockname(_listener, reinterpret_cast<sockaddr*>(&address), &size);
		port = ntohs(address.sin_port);
	}
	~Peer() {
		drop();
		refuse();
	}

	void accept() {
		drop();
		_connection = ::accept(_listener, nullptr, nullptr);
		ASSERT_GE(_connection, 0);
	}
	void send(const std::string& bytes) {
		ASSERT_EQ(::send(_connection, bytes.data(), bytes.size(), MSG_NOSIGNAL), static_cast<ssize_t>(bytes.size()));
	}
	// The next message of the game, or nothing when none comes in time.
	std::string receive(int ms = 2000) {
		std::string bytes = read(sizeof(MsgHead), ms);
		return bytes.empty() ? bytes : bytes + read(headOf(bytes).usMsgSize - sizeof(MsgHead), ms);
	}
	// Hears and acknowledges nothing any more, like the other end of a line that was cut.
	void vanish() {
		sock_filter nothing{BPF_RET | BPF_K, 0, 0, 0};
		const sock_fprog filter{1, &nothing};
		ASSERT_EQ(::setsockopt(_connection, SOL_SOCKET, SO_ATTACH_FILTER, &filter, sizeof(filter)), 0);
	}
	void drop() {
		if (_connection >= 0) ::close(_connection);
		_connection = -1;
	}
	void refuse() {
		if (_listener >= 0) ::close(_listener);
		_listener = -1;
	}

	int port = 0;

private:
	std::string read(std::size_t size, int ms) {
		std::string bytes(size, '\0');
		for (std::size_t got = 0; got < size;) {
			pollfd waiting{_connection, POLLIN, 0};
			if (::poll(&waiting, 1, ms) != 1) return {};
			const ssize_t more = ::recv(_connection, bytes.data() + got, size - got, 0);
			if (more <= 0) return {};
			got += more;
		}
		return bytes;
	}

	int _listener, _connection = -1;
};
