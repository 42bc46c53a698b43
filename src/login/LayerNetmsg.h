// Says that the connection is lost or refused, and tries again in the way that fits. Its other button quits the game. A
// fight rests beneath it, and is paused when it goes.
#pragma once

#include "app/scenes/SceneFight.h"

enum ReTryType : int {
	ReTryVersion = 0,    // checks the version again
	ReTryRestart = 1,    // starts the game anew from the version check
	ReTryLogin = 2,      // logs in again
	ReTryGuest = 3,      // the same, as a new guest if the account's key was refused
	ReTryReconnect = 4,  // connects again, and stays until that has worked
};

// What the box says about a lost connection.
inline constexpr int textReconnecting = 18042, textGivenUp = 1070;

class LayerNetmsg : public ScreenOf<LayerNetmsg, TypeLayerNetmsg> {
public:
	void onEnter() override;
	void onReturn() override { leave(); }

	void doShowText(int stringId);  // 0: the layout's own text
	void doHide() {
		visible = false;
		_hold.drop();
	}
	void doMoveTo(Vec2 to) { pos = to; }

	ReTryType retryType = ReTryRestart;

private:
	void pressOk();
	void leave();
	void tryAgain();

	Layout* _root = nullptr;
	Hold _hold;
};
