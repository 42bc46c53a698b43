// The stand-in server as a program: serves the player until it is ended, and keeps the world beside the game's settings.
#include <SDL.h>
#include <fcntl.h>
#include <sys/file.h>

#include <csignal>
#include <cstdio>
#include <memory>

#include "StandIn.h"
#include "app/Global.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/system/Settings.h"

namespace {

volatile std::sig_atomic_t ended = 0;

// Of several servers at once only the first one writes the file: the others would undo what is won there.
void openWorld(World& world) {
	const std::unique_ptr<char, void (*)(void*)> found(SDL_GetPrefPath("", STR_APP_NAME), SDL_free);
	const std::string folder = found ? found.get() : "./";
	const int lock = open(folder.c_str(), O_RDONLY | O_CLOEXEC);  // until the program ends
	const bool isFirst = flock(lock, LOCK_EX | LOCK_NB) == 0;
	openWorld(world, folder + "server");
	if (isFirst) return;
	eng::log("Another server is running: what is won at this one will be forgotten");
	eng::settings::open("");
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
