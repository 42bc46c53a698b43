// A port of this machine on which a server waits for connections. Nobody else on the network reaches it.
#pragma once

class Listener {
public:
	Listener() { open(); }
	~Listener();
	Listener(const Listener&) = delete;
	Listener& operator=(const Listener&) = delete;

	void open();   // on any free port; again on the same one
	void close();  // further connections are refused, but the port stays ours: others look for free ones, too
	bool listening() const { return _listening; }
	int port() const { return _port; }
	int socket() const { return _socket; }
	int accept();  // the next connection's socket, or -1

private:
	void bind();

	int _socket = -1;
	int _port = 0;
	bool _listening = false;
};
