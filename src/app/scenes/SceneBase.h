// Base of the game's scenes: stands with its middle in the middle of the window and is updated each frame.
#pragma once

#include "app/scenes/screens.h"
#include "engine/Engine.h"

class SceneBase : public SceneRoot {
public:
	void onEnter() override;
};

// Stays at the bottom of the scene stack for the whole run, and is never seen.
class SceneHidden : public SceneBase {
public:
	static SceneHidden* create();
	~SceneHidden() override;
};

// The first scene: checks the version before any login.
class SceneCheckGame : public SceneBase {
public:
	static SceneCheckGame* create() { return make<SceneCheckGame>(); }
	void onEnter() override;
};

// A scene in which screens open and close on request, by notification.
class SceneWithScreens : public SceneBase {
public:
	explicit SceneWithScreens(const ScreenTable& screens) : _screens(screens) {}
	void onEnter() override;
	void onExit() override;

protected:
	virtual void opened(TypeLayer) {}  // also for an id that this scene has no screen for

private:
	void startUI(Object*);
	void finishUI(Object*);

	const ScreenTable& _screens;
};
