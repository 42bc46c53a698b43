// Where the planes of the player's side fly: brings them into the fight, and tells the player's skills when one comes,
// goes or is shot down.
#pragma once

#include "app/frame/LayerBase.h"
#include "player/Item.h"

class LayerPlane : public ScreenOf<LayerPlane, TypeLayerPlane> {
public:
	void addPlane();                                 // the current one, hidden until it flies in
	void addNewFriendPlane();                        // the assisting one, where this fight allows it
	void addPlaneForPVP(int group, bool appear);     // in place of the one that flies
	void setPlaneSkill(EQUIP_USED_GROUP group);      // the current plane gets the skills of the group's god
	static void triggerStartBattlePlaneSkill();      // the battle begins
	static void triggerOtherPlaneStartFightSkill();  // so do the skills of the gods who wait with the other planes

	void onEnter() override;
	void onExit() override;
};
