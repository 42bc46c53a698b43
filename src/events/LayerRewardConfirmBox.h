// Shows what the player has just received: up to five rewards in a row, with how many there are of each.
#pragma once

#include <string>
#include <vector>

#include "app/frame/LayerBase.h"
#include "player/rewardObj.h"

class LayerRewardConfirmBox : public ScreenOf<LayerRewardConfirmBox, TypeLayerRewardConfirmBox> {
public:
	void onEnter() override;
	void onShow(const std::vector<rewardObj>&);  // in place of what it showed before
	void setTitle(const std::string&);
	void setFreshTask(bool fresh) { _freshTask = fresh; }  // confirming asks for the open list of tasks again

private:
	Layout* createIcon(const rewardObj&) const;  // null for an unknown item type
	void confirm();

	Layout *_root = nullptr, *_row = nullptr;
	std::string _usualTitle;
	bool _freshTask = false;
};
