// The player's own record. So far it knows which kind of scene runs and what the player has muted.
#pragma once

#include "engine/Engine.h"

class DataPlayer {
public:
	bool init() { return true; }

	// 0 before the hub, 1 hub, 2 fight. Written with the new scene, a frame before it runs.
	int getSceneKind() const { return _sceneKind; }
	void setSceneKind(int kind) { _sceneKind = kind; }

	bool getStateEffect() const { return settings::getBool("effect"); }  // true: muted
	bool getStateMusic() const { return settings::getBool("music"); }

	int getDiamondData() const { return 0; }
	int getAction() const { return 0; }
	int getBuyActionNum() const { return 0; }  // purchases left today

	int backPackMax = 0;    // before the VIP bonus
	int signInDay = 0;      // to be announced; below 1: none
	std::string noticeUrl;  // of the notice page

private:
	int _sceneKind = 0;
};
