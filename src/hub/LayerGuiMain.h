// The hub's main screen, a frame around the home city: what the player has, the news, and the ways to all other screens.
#pragma once

#include <array>
#include <functional>
#include <string>

#include "app/frame/LayerBase.h"
#include "hub/AnswerWait.h"
#include "hub/HubNews.h"
#include "hub/city/CityTicker.h"

class LayerTollgate;

class LayerGuiMain : public ScreenOf<LayerGuiMain, TypeLayerGuiMain> {
public:
	// ---- ways to what covers the hub
	void doShowTollgate();                       // the stage map
	void QuickEnter() { CheckLayerTollgate(); }  // makes sure that there is a stage map
	bool showsStageMap() const;
	bool isInFront() const;        // nothing but a toast or a banner covers it
	bool stillWaits() const;       // likewise, or the guide: who has asked here for a screen hasn't gone elsewhere
	void doRecvMsgRespStage();     // the server has settled a fight: the map shows what it has brought
	void doShowGuiMain2Unlimit();  // the endless mode
	void doShowGuiMain2Auction();  // the auction house, which opens with its first list
	void doHideGuiMain2PVPBase();  // the planet base
	void doShowGuiMainByLayer();   // and back
	void CallNewGuideStep();       // a menu has closed: the next notice of the guide may come
	void hideStartMenu();          // the buttons that lead to a fight

	// ---- news
	void updatePlayerInfo();
	void updateTopBannerState();                                   // how much waits behind the buttons
	void handleNotifyHint();                                       // perhaps a reward of the activity
	void setBloodmodtime(int seconds) { _untilAction = seconds; }  // until the next action point
	void setPlayerAttribe() { _city.refresh(); }
	void printChatMsg() { _news.nextLine(); }
	void showChatNotices() { _news.nextNotice(); }

	void onEnter() override;
	void onExit() override;
	void onReturn() override { _result.hurry(); }

private:
	void lead(const char* widget, std::function<void()> open);
	void bindEntries();
	void bindTabs();
	void addCity();
	void addHelpButton();
	void addLights();
	void pressHead(TouchEventType);
	void actionStartMenu();
	void showTabs(bool);
	LayerTollgate* CheckLayerTollgate();
	void comeFromFight();
	void awaitResult();
	void askForBosses();

	void everySecond();
	void countDown();
	void showAction();
	void tipGoFight();
	void tellRankChange();

	bool _resultFollows = false;  // of the fight that the player has come from
	AnswerWait _result;
	Layout* _root = nullptr;
	CityTicker _city;
	HubNews _news;
	std::array<Skeleton*, 2> _startLights{};  // of the start menu; null until it has been opened
	bool _startMenuOpen = false;
	int _untilAction = 0;    // seconds until the next action point
	std::string _countdown;  // as it is shown
};
