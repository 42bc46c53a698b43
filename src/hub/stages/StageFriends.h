// Where the player's friends stand in the campaign: two screens of the stage map. A friend who is touched shows his
// profile.
#pragma once

#include "app/frame/LayerBase.h"

// After a first victory: its result, and the friends who have come as far as this.
class LayerPassTollgate : public ScreenOf<LayerPassTollgate, TypeLayerPassTollgate> {
public:
	static bool hasFriends();  // at the stage fought last

	void onEnter() override;
};

// The friends at a stage.
class LayerPveFriends : public ScreenOf<LayerPveFriends, TypeLayerPveFriends> {
public:
	static void showFriendsAt(int sectionId);  // of a single one the profile

	void setFriendInfo(int sectionId);

	void onEnter() override;

private:
	Layout* _root = nullptr;
};
