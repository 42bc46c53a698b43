// The hub's main screen. So far it shows the player, starts the next stage, and has a button for each menu screen that
// exists.
#pragma once

#include "app/frame/LayerBase.h"

class LayerGuiMain : public ScreenOf<LayerGuiMain, TypeLayerGuiMain> {
public:
	void QuickEnter() {}             // to the stage map
	void doShowGuiMain2Unlimit() {}  // to the endless mode
	void hideStartMenu() {}          // the buttons that lead to a fight
	void doRecvMsgRespStage();       // the server has settled a fight: shows what it has brought

	static constexpr int stageMapTag = 900;  // the map is a child of this screen, and covers it
	bool showsStageMap() const;

	void updatePlayerInfo();
	void setBloodmodtime(int /*seconds until the next action point*/) {}
	void setPlayerAttribe() {}  // the levels of the city's buildings
	void handleNotifyHint() {}  // marks an activity whose reward waits

	void onEnter() override;

private:
	void showButtons();
	void pressHead(TouchEventType);
	void startNextStage();
	void comeFromFight();

	Layout* _root = nullptr;
};
