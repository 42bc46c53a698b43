// The game as the engine runs it: starts the registry, shows the first scene, follows the app to the background.
#pragma once

#include "engine/Engine.h"

class GameApp : public App {
public:
	~GameApp() override;
	bool launched() override;
	void frameBegins() override;
	void background() override;
	void foreground() override;
	void backKey() override;
	void windowClosed() override;

private:
	std::int64_t _awaySince = 0;  // in wallSeconds()
};
