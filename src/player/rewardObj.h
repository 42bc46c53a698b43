// A line of a reward: a resource (1 to 5, 30 to 32) or an item type, and how many.
#pragma once

#include <string>

struct rewardObj {
	int id = 0;
	int count = 0;

	// As the server and the content tell it: resources by their kind, all else by the item's type.
	static rewardObj of(int kind, int item, int count) {
		return {kind < 6 || kind == 30 || kind == 31 ? kind : item, count};
	}
	int resourceIcon() const;      // 0: it is an item
	std::string iconName() const;  // the picture of either; empty for an unknown item type
};
