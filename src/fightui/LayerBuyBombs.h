// Offers bombs for diamonds to a player who has none left in a fight. The fight waits.
#pragma once

#include <vector>

#include "app/scenes/SceneFight.h"

class LayerBuyBombs : public ScreenOf<LayerBuyBombs, TypeLayerBuyBombs> {
public:
	void onEnter() override;

private:
	Layout& panel(int place) const;  // of a package
	void showPackage(int place);
	void choose(int place);
	void buy();
	void doResume();

	Layout* _root = nullptr;
	std::vector<int> _goods;  // rows of the shop, from above
	int _chosen = 0;
	Hold _hold;
};
