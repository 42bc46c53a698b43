// Shows what the player has just received. So far nothing creates it.
#pragma once

#include <string>
#include <vector>

#include "app/frame/LayerBase.h"
#include "player/rewardObj.h"

class LayerRewardConfirmBox : public ScreenOf<LayerRewardConfirmBox, TypeLayerRewardConfirmBox> {
public:
	void onShow(const std::vector<rewardObj>&) {}
	void setTitle(const std::string&) {}
	void setFreshTask(bool /*confirming refreshes the task screen*/) {}
};
