// What the shop sells. So far it only takes the answers to purchases for diamonds and to redeemed codes.
#pragma once

// What an item of the endless mode does that differs from one to the next.
struct InfoRandomBuf {
	int type = 0;
	float value = 0;
	float v_real = 0, v_real2 = 0;  // the part that it lends, and that part's level
};

class MgrShop {
public:
	bool init();
	const InfoRandomBuf* getInfoRandomBufByID(int) const { return nullptr; }  // null when missing
};
