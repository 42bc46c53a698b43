// The day's vitality: a bar with five chests along it, the rewards of one of them, and the tasks that bring points, each
// with a way to where it is done.
#pragma once

#include "app/frame/LayerBase.h"

struct Temp_ActiveReward;

class LayerActiveReward : public ScreenOf<LayerActiveReward, TypeLayerActiveReward> {
public:
	void onEnter() override;
	void onExit() override;
	void onReturn() override { RequestActiveReward(); }
	void update(float dt) override;

	void RequestActiveReward();
	void onRespActiveReward();             // all has come
	void onRespGetActiveReward(int step);  // was claimed

private:
	void updateTopRewardBox();
	void showTopRewardItem(int badge);
	void showRewards(const std::string&);
	void claim();
	void updatePageView();
	void initListItem(Layout& row, const Temp_ActiveReward&);
	void turn(int step);
	void setPageNumber(int page);
	static void onGoToButtonEvent(int kind);

	Layout *_root = nullptr, *_info = nullptr;
	Pages* _pages = nullptr;
	int _selected = -1;  // the badge whose rewards are shown
};
