#include <SDL.h>

#include <cstdio>

#include "app/GameApp.h"
#include "app/Global.h"

namespace {

std::string folder(char* fromSdl) {
	const std::string path = fromSdl ? fromSdl : "./";
	SDL_free(fromSdl);
	return path;
}

}  // namespace

int main(int, char**) {
	Setup setup;
	setup.content = folder(SDL_GetBasePath()) + "content/";
	setup.writable = folder(SDL_GetPrefPath("", STR_APP_NAME));

	Global global;
	Stage stage(setup);
	return stage.run(std::make_unique<GameApp>());
}
