// What the shop sells. So far it only has its place.
#pragma once

class MgrShop {
public:
	bool init() { return true; }
};
