// Announces a boss: his name and his strength on a banner that slides through. It stands hidden in every fight.
#pragma once

#include <functional>

#include "app/frame/LayerBase.h"

class LayerBossWarning : public ScreenOf<LayerBossWarning, TypeLayerBossWarning> {
public:
	void doShow(const std::function<void()>& done);  // of the boss who is next in the stage's script

	void onEnter() override;

private:
	void tellWho();
	void showChest(bool);

	Layout* _root = nullptr;
	Skeleton* _alarm = nullptr;  // null when missing
	Skeleton* _chest = nullptr;  // null before a boss with a chest
};
