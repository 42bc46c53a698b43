// The player's view of one boss, with the next one waiting on each side. It goes round without an end.
#pragma once

#include <functional>
#include <vector>

#include "app/widgets/DLPageView.h"

class BossCarousel {
public:
	// Tells how many bosses further it was turned, by a swipe or by turn(); 0: it has gone back.
	void standIn(Widget& place, std::function<void(int step)> turned);

	void show(const std::vector<int>& ids, std::size_t current);  // nothing with fewer than three
	bool turn(int step);                                          // 1 or -1; false: there is nothing to turn

private:
	void turned();
	static Node* createBoss(int id);

	DLPageView* _view = nullptr;  // each page has its boss's id as its user data
	std::function<void(int)> _onTurned;
};
