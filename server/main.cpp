// The stand-in server as a program: serves until it is ended.
#include <chrono>
#include <cstdio>
#include <thread>

#include "StandIn.h"

int main() {
	StandIn server;
	if (!server.listening()) {
		std::perror("The stand-in server cannot listen");
		return 1;
	}
	std::printf("The stand-in server listens on 127.0.0.1:%d\n", server.port());
	std::fflush(stdout);
	while (true) {
		server.pass();
		std::this_thread::sleep_for(std::chrono::milliseconds(50));
	}
}
