// The first screen: shows the game's name while the version is checked, and doesn't wait for an answer for ever.
#pragma once

#include "app/frame/LayerBase.h"

class LayerCheckGame : public ScreenOf<LayerCheckGame, TypeLayerCheck> {
public:
	void onEnter() override;
	void onExit() override;
	void update(float dt) override;

	void startSchedule();  // asks again after seven seconds, and after seven more reads what the last answer said
	void delSchedule();

private:
	void checkTimeOut();

	int _seconds = 0;
};
