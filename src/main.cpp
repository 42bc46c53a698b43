#include <SDL.h>

#include <cstdlib>

#include "app/GameApp.h"
#include "app/Global.h"
#include "hub/GuidedTouches.h"
#include "java/Desktop.h"

namespace {

std::string folder(char* fromSdl) {
	const std::string path = fromSdl ? fromSdl : "./";
	SDL_free(fromSdl);
	return path;
}

}  // namespace

// dustlance [ADDRESS:PORT], the login server
int main(int argc, char** argv) {
	Setup setup;
	setup.content = folder(SDL_GetBasePath()) + "content/";
	setup.writable = folder(SDL_GetPrefPath("", STR_APP_NAME));

	Desktop desktop(setup.writable);
	const std::string server = argc > 1 ? argv[1] : "";
	if (const auto colon = server.find(':'); colon != std::string::npos)
		desktop.loginServer(server.substr(0, colon), std::atoi(server.c_str() + colon + 1));
	java::use(&desktop);

	GuidedTouches guide;
	setup.guide = &guide;
	Global global;
	Stage stage(setup);
	return stage.run(std::make_unique<GameApp>());
}
