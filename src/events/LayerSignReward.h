// The daily sign-in. The server does it by itself; here the player sees the seven days' rewards, and which he has had.
#pragma once

#include "app/frame/LayerBase.h"

class LayerSignReward : public ScreenOf<LayerSignReward, TypeLayerSignReward> {
public:
	void onEnter() override;
	void onExit() override;
	void onShow(int day);  // today's; the days before it are signed, too

private:
	void showReward(int day);
	void close();

	Layout *_root = nullptr, *_days = nullptr;
};
