// Lamp week, the activity of each week: from Monday to Saturday everybody collects points for what he does, and on Sunday
// the ranks are paid. This is one player's.
#pragma once

#include "Tasks.h"

class Mailbox;
struct Person;

struct LampWeek {
	int id = 0;  // the activity's, to which all this belongs; 0: he hasn't played yet
	int points = 0;
	unsigned claimed = 0;   // flags of the rewards for points
	bool rankPaid = false;  // or he had none
	KEEPS(id, points, claimed, rankPaid);

	static bool running();  // not on Sundays
	int pointsOf(const Person&) const;
	int place() const;  // 1 to 13
	void beginDay(Mailbox&);
	bool collect(Deed, int times);  // false: it brings nothing
};
