// One connection of the game: whole messages in, whole messages out, and never a wait.
#pragma once

#include <deque>
#include <optional>
#include <random>
#include <string>
#include <utility>

#include "net/MsgHead.h"

// A slow line, for tests: seconds that each message is held back. They go out in their order all the same.
struct Lateness {
	float least = 0, most = 0;
};

class Connection {
public:
	explicit Connection(int socket);  // owns it
	~Connection();
	Connection(const Connection&) = delete;
	Connection& operator=(const Connection&) = delete;

	void pass();  // moves the bytes
	bool open() const { return _socket >= 0; }
	int socket() const { return _socket; }
	std::optional<std::string> take();  // the next message that has come

	void send(const MsgHead&);  // with the next flush
	void send(const std::string& bytes);
	bool waits() const { return !_out.empty() || !_held.empty(); }  // for a flush
	void flush();
	void beLate(Lateness late) { _late = late; }
	void close();
	void closeSoon() {
		if (_passesLeft < 0) _passesLeft = 10;  // what was sent last must arrive first
	}

private:
	void receive();

	int _socket;
	std::string _in, _out;
	Lateness _late;
	std::deque<std::pair<std::int64_t, std::string>> _held;  // until when, in steadyMillis()
	std::minstd_rand _random;
	int _passesLeft = -1;  // until the end; below 0: none is planned
};
