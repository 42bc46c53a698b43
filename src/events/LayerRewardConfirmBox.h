// Shows what the player has just received: up to five rewards in a row, with how many there are of each. What comes
// meanwhile gets a box of its own, after this one.
#pragma once

#include <string>
#include <vector>

#include "app/frame/LayerBase.h"
#include "player/rewardObj.h"

class LayerRewardConfirmBox : public ScreenOf<LayerRewardConfirmBox, TypeLayerRewardConfirmBox> {
public:
	void onEnter() override;
	void onExit() override;
	// An empty title is the usual one. A fresh task: closing it asks for the open list of tasks again.
	void onShow(const std::vector<rewardObj>&, const std::string& title, bool freshTask);

private:
	struct Reward {
		std::vector<rewardObj> rewards;
		std::string title;
		bool freshTask;
	};
	Layout* createIcon(const rewardObj&) const;  // null for an unknown item type

	Layout *_root = nullptr, *_row = nullptr;
	bool _filled = false, _freshTask = false;
	std::vector<Reward> _next;
};
