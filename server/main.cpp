// The stand-in server as a program: serves the player until it is ended, and keeps the world beside the game's settings.
#include <SDL.h>
#include <fcntl.h>
#include <sys/file.h>

#include <csignal>
#include <cstdio>
#include <memory>

#include "StandIn.h"
#include "app/Global.h"
#include "engine/core/Log.h"

namespace {

volatile std::sig_atomic_t ended = 0;

// Of several servers at once only the first one writes the file: the others would undo what is won there.
void openWorld(World& world) {
	const std::unique_ptr<char, void (*)(void*)> folder(SDL_GetPrefPath("", STR_APP_NAME), SDL_free);
	if (!folder) return eng::log("What is won will be forgotten: %s", SDL_GetError());
	const int lock = open(folder.get(), O_RDONLY | O_CLOEXEC);  // until the program ends
	const bool isFirst = flock(lock, LOCK_EX | LOCK_NB) == 0;
	openWorld(world, std::string(folder.get()) + "server", isFirst);
	if (!isFirst) eng::log("Another server is running: what is won at this one will be forgotten");
}

}  // namespace

int main() {
	for (const int signal : {SIGTERM, SIGINT, SIGHUP}) std::signal(signal, [](int) { ended = 1; });
	StandIn server;
	server.lively = true;
	server.player = newPlayer();
	server.player.guideStep = server.guideOfNewPlayers = 1;
	server.player.signIn = server.signInOfNewPlayers = 1;
	openWorld(server);
	server.keep = [&server] { keepWorld(server); };
	if (!server.listening()) {
		std::perror("The stand-in server cannot listen");
		return 1;
	}
	std::printf("The stand-in server listens on 127.0.0.1:%d\n", server.port());
	std::fflush(stdout);
	while (!ended) {
		server.pass();
		server.requests.clear();
		server.wait(50);
	}
	keepWorld(server);
}
