// Runs one fight. So far it is empty, and loads nothing.
#pragma once

#include "app/scenes/SceneBase.h"

class SceneFight : public SceneWithScreens {
public:
	SceneFight() : SceneWithScreens(fightScreens) {}
	static SceneFight* create() { return make<SceneFight>(); }

	int loadStep() const { return 0; }  // complete when above 15
	void setRunning(bool running) { _runs = running; }
	bool isRunning() const { return _runs; }

private:
	bool _runs = true;  // off: the simulation stands still
};
