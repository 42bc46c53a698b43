// The hangar: one of the player's four plane groups, with its parts, what they are worth, and the plane itself. Each slot
// leads to the parts that fit there; others lead to where parts are raised.
#pragma once

#include "app/frame/LayerBase.h"

class FighterPlaneObject;

class LayerCabin : public ScreenOf<LayerCabin, TypeLayerCabin> {
public:
	enum TypeOpen { FromSame = 0, FromHub = 1, FromStageMap = 2 };

	// Shows the current group, as it is now. Return leads back to where the hangar was opened from. A hidden hangar only
	// comes back when it is opened again, not with FromSame.
	void initEnter(int from);
	void refresh();           // while it is on view
	void updatePlayerInfo();  // the player's new values have come

	void onEnter() override;
	void onExit() override;

private:
	void bindSlots();
	void bindButtons();
	void refreshOn(const char* notification, int message);
	bool isOnView() const;

	void markGroup(int group);
	void showPart(int slot, const FighterPlaneObject&);
	void showPilot(const FighterPlaneObject&);
	void showValues(const FighterPlaneObject&);
	void showForces(const FighterPlaneObject&);
	void showPlane();

	void switchPlane(int group);
	void turn(int groups);  // on, or back
	void onButtonReturn();
	static void leave();

	Layout* _root = nullptr;
	int _opener = FromHub;
};
