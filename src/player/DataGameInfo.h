// What the game remembers about its own run. So far it only has its place.
#pragma once

class DataGameInfo {
public:
	bool init() { return true; }
};
