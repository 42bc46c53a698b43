// What a running fight shares with its background.
#pragma once

class DataGameInfo {
public:
	bool init() { return true; }

	float backgroundSpeed = 1;  // factor of the scrolling
};
