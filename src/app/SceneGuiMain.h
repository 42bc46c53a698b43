// The hub: carries the login, the loading and every menu screen. So far it opens no screen and doesn't log in.
#pragma once

#include "app/SceneBase.h"

// What the next hub does on entry: log in (0 at the program's start, 1 on request), or go on with the login that stands
// (2 after a login, 3 after a fight).
enum SwithSceneAction : int { SwitchNone = 0, SwitchLogin = 1, SwitchLoggedIn = 2, SwitchAfterFight = 3 };

class SceneGuiMain : public SceneWithScreens {
public:
	static SceneGuiMain* create() { return make<SceneGuiMain>(); }
	~SceneGuiMain() override { _isReConnectLS = true; }

	static SwithSceneAction switchAction;
	static bool _isReConnectLS;  // the hub fills the loading bar to its end, instead of hiding it

protected:
	LayerBase* createScreen(TypeLayer, bool& known) override;
	void opened(TypeLayer, bool known) override;
};
