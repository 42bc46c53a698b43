// Tells after a first victory who has joined the player: a boss of the planet fleet, or a god.
#pragma once

#include "app/frame/LayerBase.h"

class LayerTollgateBossORGod : public ScreenOf<LayerTollgateBossORGod, TypeLayerTollgateBossORGod> {
public:
	static bool hasNews();  // of the stage fought last

	void onEnter() override;

private:
	void showBoss(int animation);
	void showGod(int icon, int rarity);
	void putName(int name, float fromMiddle);
	void put(Node*, Vec2 fromMiddle, float scale, int z);

	Layout* _panel = nullptr;
};
