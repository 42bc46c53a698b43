// Says that the connection is lost or refused, and tries again in the way that fits. Its other button quits the game.
#pragma once

#include "app/frame/LayerBase.h"

enum ReTryType : int {
	ReTryVersion = 0,    // checks the version again
	ReTryRestart = 1,    // starts the game anew from the version check
	ReTryLogin = 2,      // logs in again
	ReTryGuest = 3,      // asks for a new guest account
	ReTryReconnect = 4,  // connects again, and stays until that has worked
};

class LayerNetmsg : public ScreenOf<LayerNetmsg, TypeLayerNetmsg> {
public:
	void onEnter() override;
	void onReturn() override { closeNextTime(); }

	void doShowText(int stringId);  // 0: the layout's own text
	void doHide() { visible = false; }
	void doMoveTo(Vec2 to) { pos = to; }

	ReTryType retryType = ReTryRestart;

private:
	void pressOk();
	void tryAgain();

	Layout* _root = nullptr;
};
