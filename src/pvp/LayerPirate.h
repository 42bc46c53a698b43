// The pirates who raid the player's city: how strong they are and what is left of them, who has helped, and the ways to attack
// them and to call for help. MgrBuilds knows the raid.
#pragma once

#include "app/frame/LayerBase.h"
#include "net/messages/CityRecords.h"

struct RobotDataInfo;

class LayerPirate : public ScreenOf<LayerPirate, TypeLayerPirate> {
public:
	void onEnter() override;
	void initUI();  // the raid has changed
	static void doBattleBoss();

private:
	void bindButtons();
	void showPirate(const RobotDataInfo&);
	void showStars(int might);
	void showReward(const std::string& reward);
	void showBoss(int animation);
	void countDown();
	void initListView();
	static void initListViewItem(Layout& row, const PirateBattleDetailInfo&);
	static void askForHelp();
	void toggleRules();

	Layout* _root = nullptr;
};
