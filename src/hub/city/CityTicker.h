// The strip below the player's gold that shows the city's values in turn. Damaged ones are orange.
#pragma once

#include "engine/Engine.h"

class CityTicker {
public:
	void init(Layout& window);  // as high as one line
	void refresh();             // the city has changed
	void step();                // each second

private:
	Node* _strip = nullptr;
	int _seconds = 0;
};
