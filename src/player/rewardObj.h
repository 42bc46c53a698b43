// A line of a reward: a resource (1 to 5, 30 to 32) or an item type, and how many.
#pragma once

#include <string>

struct rewardObj {
	int id = 0;
	int count = 0;

	int resourceIcon() const;      // 0: it is an item
	std::string iconName() const;  // the picture of either; empty for an unknown item type
};
