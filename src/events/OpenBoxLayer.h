// Won rewards as a chest above the screen that has won them: it waits for a tap, opens, and the rewards fly out.
#pragma once

#include <span>
#include <vector>

#include "engine/Engine.h"
#include "net/messages/BaseProps.h"

class OpenBoxLayer : public Layer {
public:
	// In place of an earlier one. Icon and button are copied from the root of the screen's layout. A chest without
	// anything in it doesn't open, as nothing would close it.
	static void show(Node& screen, Layout& root, std::span<const BaseProps> rewards);

	static OpenBoxLayer* create() { return make<OpenBoxLayer>(); }
	void onEnter() override;
	bool onTouchBegan(Touch*, Event*) override { return true; }

private:
	bool createRewardItem(Layout& root, std::span<const BaseProps>);  // false: there is none that can be shown
	void addChest();
	void onGifBoxFrameEvent();
	void RewardItemAction();

	Skeleton* _chest = nullptr;
	std::vector<Layout*> _icons;
	Button* _claim = nullptr;
};
