// The hub's main screen. So far it shows the player, leads to the stage map, and has a button for each menu screen that
// exists.
#pragma once

#include "app/frame/LayerBase.h"

class LayerTollgate;

class LayerGuiMain : public ScreenOf<LayerGuiMain, TypeLayerGuiMain> {
public:
	void doShowTollgate();                       // the stage map, which covers the hub
	void QuickEnter() { CheckLayerTollgate(); }  // makes sure that there is a stage map
	void doRecvMsgRespStage();                   // the server has settled a fight: the map shows what it has brought
	void doShowGuiMainByLayer() {}               // what covered the hub has gone
	void doShowGuiMain2Unlimit() {}              // to the endless mode
	void hideStartMenu() {}                      // the buttons that lead to a fight

	bool showsStageMap() const;

	void updatePlayerInfo();
	void setBloodmodtime(int /*seconds until the next action point*/) {}
	void setPlayerAttribe() {}  // the levels of the city's buildings
	void handleNotifyHint() {}  // marks an activity whose reward waits

	void onEnter() override;

private:
	void showButtons();
	void pressHead(TouchEventType);
	void actionStartMenu();
	LayerTollgate* CheckLayerTollgate();
	void comeFromFight();

	Layout* _root = nullptr;
};
