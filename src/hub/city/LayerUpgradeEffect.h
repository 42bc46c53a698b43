// The fanfare when the city has risen by a level: shield, swords and wings, and then what has opened, line by line. It
// closes by itself.
#pragma once

#include <deque>

#include "app/frame/LayerBase.h"

class LayerUpgradeEffect : public ScreenOf<LayerUpgradeEffect, TypeLayerUpgradeEffect> {
public:
	void createTitle(int level);  // what it has opened

	void onEnter() override;

private:
	void popTitle();
	void closeIn(float seconds);
	Picture* put(Picture*, Vec2 place, int z);

	std::deque<int> _titles;  // string ids
	bool _titled = false;
};
