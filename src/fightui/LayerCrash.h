// Offers a revival for diamonds when the player's last plane was shot down. It stands hidden in every fight.
#pragma once

#include "app/scenes/SceneFight.h"

class LayerCrash : public ScreenOf<LayerCrash, TypeLayerCrash> {
public:
	void onShow();  // holds the fight, until the player has chosen and the server has answered
	void onHide();

	void onEnter() override;
	void update(float dt) override;

private:
	void revive();
	void giveUp();
	void rest(bool);  // the buttons, while a revival is being paid for

	Layout* _root = nullptr;
	std::string _leftText;  // with a place for how many revivals are left
	Hold _hold;
};
