// The stand-in for the game's servers, on this machine only. So far it only listens.
#pragma once

class StandIn {
public:
	StandIn();  // on any free port of 127.0.0.1
	~StandIn();
	StandIn(const StandIn&) = delete;
	StandIn& operator=(const StandIn&) = delete;

	bool listening() const { return _socket >= 0; }
	int port() const { return _port; }

private:
	int _socket = -1;
	int _port = 0;
};
