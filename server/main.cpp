// The stand-in server as a program: serves a new player until it is ended.
#include <cstdio>

#include "StandIn.h"

int main() {
	StandIn server;
	server.lively = true;
	server.player = newPlayer();
	server.player.guideStep = server.guideOfNewPlayers = 1;
	server.player.signIn = server.signInOfNewPlayers = 1;
	if (!server.listening()) {
		std::perror("The stand-in server cannot listen");
		return 1;
	}
	std::printf("The stand-in server listens on 127.0.0.1:%d\n", server.port());
	std::fflush(stdout);
	while (true) {
		server.pass();
		server.wait(50);
	}
}
