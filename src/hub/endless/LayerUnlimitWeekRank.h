// Last week's ranking of the endless mode, and the player's reward for it. Shown before he enters, until he has taken it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerUnlimitWeekRank : public ScreenOf<LayerUnlimitWeekRank, TypeLayerUnlimitWeekRank> {
public:
	void initRank();  // the server has said it

	void onEnter() override;

private:
	void initReward();
	Layout* _root = nullptr;
};
