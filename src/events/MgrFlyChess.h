// The board game. So far it only has its place.
#pragma once

class MgrFlyChess {
public:
	bool init() { return true; }
};
