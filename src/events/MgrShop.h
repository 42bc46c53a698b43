// What the shop sells. So far it only takes the answers to purchases for diamonds and to redeemed codes.
#pragma once

class MgrShop {
public:
	bool init();
};
