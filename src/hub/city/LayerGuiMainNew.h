// The home city inside the hub: seven buildings on two pages. A touch on one opens what it stands for; one under repair
// shows what can be done for it.
#pragma once

#include <map>

#include "app/frame/LayerBase.h"
#include "hub/city/CityPirates.h"
#include "hub/city/InnerBuilding.h"

struct LayerTouchObj;

class LayerGuiMainNew : public ScreenOf<LayerGuiMainNew, TypeLayerGuiMainNew> {
public:
	void doRefurbishCity();                           // the server has news of the buildings
	void doRespPirate() { _pirates.doRespPirate(); }  // and of the pirates
	void goToSceen(int page);                         // 1 or 2
	void scrollToPage(int page);                      // 0 or 1, once the city rests
	static void popView(int building);                // opens what it stands for

	void onEnter() override;
	void onExit() override;

private:
	void addBuilding(int id);
	void touchBegan(const LayerTouchObj&);
	void touchEnded(const LayerTouchObj&);
	bool guideAgrees();
	int buildingAt(Vec2) const;  // 0: none

	// ---- the menu of a building under repair
	void makeMenu();
	void popMenu(bool show);
	void askForHelp(int building);
	void offerRepair(int building) const;

	struct Place {
		Layout* panel = nullptr;
		InnerBuilding* building = nullptr;
		TextBox* name = nullptr;
	};
	Layout* _root = nullptr;
	std::map<int, Place> _places;   // by building
	std::map<int, int> _helpRests;  // seconds until friends can be asked again
	Layout* _menu = nullptr;
	int _touched = 0;  // the building under the finger
	int _page = 0;
	bool _slides = false;
	CityPirates _pirates{*this};
};
