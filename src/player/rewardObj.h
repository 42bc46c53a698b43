// A line of a reward: a resource (1 to 5, 30 to 32) or an item type, and how many.
#pragma once

struct rewardObj {
	int id = 0;
	int count = 0;
};
