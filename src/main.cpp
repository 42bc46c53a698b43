#include <SDL.h>

#include <cstdlib>

#include "app/GameApp.h"
#include "app/Global.h"
#include "hub/guide/GuidedTouches.h"
#include "java/Desktop.h"

namespace {

std::string folder(char* fromSdl) {
	const std::string path = fromSdl ? fromSdl : "./";
	SDL_free(fromSdl);
	return path;
}

// Whoever has no terminal sees no log.
void tellFailure(const std::string& writable) {
	const std::string text =
	    "The game can't start, because it can't prepare its files in\n" + writable + "\n\nIs there room on the disk?";
	SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, STR_APP_NAME, text.c_str(), nullptr);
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
	const int result = stage.run(std::make_unique<GameApp>());
	if (result != 0) tellFailure(setup.writable);
	return result;
}
