// The hub: carries the login, the loading and every menu screen. Each entry into the hub makes a fresh one.
#pragma once

#include "app/scenes/SceneBase.h"
#include "app/utils/IntervalTimer.h"

// What the next hub does on entry: log in (0 at the program's start, 1 on request), or go on with the login that stands
// (2 after a login, 3 after a fight).
enum SwithSceneAction : int { SwitchNone = 0, SwitchLogin = 1, SwitchLoggedIn = 2, SwitchAfterFight = 3 };

// The road from the program's start to the hub.
enum LoginStep : int { ShowLoading = 1, LoadSounds = 2, LogIn = 3, LoadHub = 4, CloseLoading = 5 };

// Payload of "login_step_by_step": the next step is due.
struct NOTIFICATION_LOGIN : Object {
	explicit NOTIFICATION_LOGIN(LoginStep step) : step(step) {}
	LoginStep step;
};
void postLoginStep(LoginStep);

class SceneGuiMain : public SceneWithScreens {
public:
	SceneGuiMain() : SceneWithScreens(hubScreens) {}
	static SceneGuiMain* create() { return make<SceneGuiMain>(); }
	~SceneGuiMain() override { _isReConnectLS = true; }

	static void setSwitchSceneAction(SwithSceneAction);  // also makes the new hub, or lets the running one load
	static SwithSceneAction switchAction;
	static bool _isReConnectLS;  // the hub fills the loading bar to its end, instead of hiding it

	void onEnter() override;
	void onExit() override;
	void update(float dt) override;

protected:
	void opened(TypeLayer) override;

private:
	void doLoginStep(Object*);
	void playButtonSound(Object*);
	void beginLoading();
	void doLoad(float dt);
	void loadStep();
	void finishLoading();

	IntervalTimer _loadTimer{0.1f};
	int _loadStep = 0;  // loading is over when all steps are done
	bool _loading = false;
};
