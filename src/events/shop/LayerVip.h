// The VIP levels, a page for each: what it brings once, what it is worth, and how far the next one is.
#pragma once

#include <vector>

#include "app/frame/LayerBase.h"
#include "player/rewardObj.h"

class LayerVip : public ScreenOf<LayerVip, TypeLayerVip> {
public:
	void onShow(int level);
	void showRewardConfirmBox(int level);  // with what was claimed
	void showWaiting();                    // the lowest level whose reward waits, else the player's own
	void onHide() { closeNextTime(); }

	void onEnter() override;
	void onExit() override;

private:
	void showRewards(const std::string& prize);
	void showState();  // how far the player has come, and whether this level's reward waits
	void showProgress();
	void showPowers(const std::string& power);
	void claim();
	void animate();

	Layout* _root = nullptr;
	int _level = 1;         // on view
	float _iconHeight = 0;  // where the level's icon comes to rest
	std::vector<rewardObj> _rewards,
	    _claimed;  // of the page on view, and of the one that the server was asked for last
};
