// One TCP connection that never blocks once it stands: a send buffer, and a ring that cuts what arrives into frames.
#pragma once

#include <array>
#include <memory>
#include <string>

namespace wirlon {

class Socket {
public:
	static constexpr int FRAME_MAX = 16384;

	// Waits until the connection stands. Null without one; the address is dotted, names are not looked up.
	// The connection ends when the peer has given no sign for `silenceSeconds`: a phone that leaves its network hears
	// of no other end.
	static std::unique_ptr<Socket> create(const std::string& ip, int port, int timeoutSeconds, int silenceSeconds = 20);
	~Socket();
	Socket(const Socket&) = delete;
	Socket& operator=(const Socket&) = delete;

	bool check();  // false once the connection has ended and all that arrived before has been received

	// False when the connection failed; check() tells as soon as nothing is left to receive.
	bool sendMsg(const void* data, int length);
	bool flush();

	// Copies the next complete frame to where FRAME_MAX bytes have room. Its length, or 0 when there is none.
	int receiveMsg(char* frame);

	int lastError() const { return _error; }

private:
	static constexpr int RING_SIZE = 65536;

	explicit Socket(int descriptor) : _descriptor(descriptor) {}
	bool waitConnected(int timeoutSeconds);
	void limitSilence(int seconds);
	bool hasError();
	void hangUp();
	void fill();
	int frameLength() const;
	void cut(char* frame, int length);

	const int _descriptor;
	int _error = 0;

	std::array<char, 8192> _out;
	int _pending = 0;

	std::array<char, RING_SIZE> _ring;
	int _start = 0;  // of the oldest byte
	int _count = 0;
};

}  // namespace wirlon
