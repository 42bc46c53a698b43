// Tasks and achievements. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerTask : public ScreenOf<LayerTask, TypeLayerTask> {
public:
	// After a claim: asks for the same list again.
	void updateTaskGetReward(int /*list*/) {}
	void updateAchievementGetReward() {}
};
