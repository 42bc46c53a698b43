// The stand-in server as a program: serves the player until it is ended, and keeps the world beside the game's settings.
#include <SDL.h>

#include <csignal>
#include <cstdio>
#include <memory>

#include "StandIn.h"
#include "app/Global.h"
#include "engine/core/Clock.h"

namespace {

volatile std::sig_atomic_t ended = 0;

std::string worldFile() {
	const std::unique_ptr<char, void (*)(void*)> folder(SDL_GetPrefPath("", STR_APP_NAME), SDL_free);
	return (folder ? folder.get() : "./") + std::string("server");
}

}  // namespace

int main() {
	for (const int signal : {SIGTERM, SIGINT, SIGHUP}) std::signal(signal, [](int) { ended = 1; });
	StandIn server;
	server.lively = true;
	server.player = newPlayer();
	server.player.guideStep = server.guideOfNewPlayers = 1;
	server.player.signIn = server.signInOfNewPlayers = 1;
	openWorld(server, worldFile());
	if (!server.listening()) {
		std::perror("The stand-in server cannot listen");
		return 1;
	}
	std::printf("The stand-in server listens on 127.0.0.1:%d\n", server.port());
	std::fflush(stdout);
	constexpr int pause = 1000;  // ms between two looks at what has changed
	for (std::int64_t kept = 0; !ended;) {
		server.pass();
		server.wait(50);
		if (eng::steadyMillis() < kept + pause) continue;
		keepWorld(server);
		kept = eng::steadyMillis();
	}
	keepWorld(server);
}
