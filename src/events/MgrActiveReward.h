// Rewards for vitality. So far it only has its place.
#pragma once

class MgrActiveReward {
public:
	bool init() { return true; }
};
