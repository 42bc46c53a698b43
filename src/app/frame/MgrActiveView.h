// Remembers which screens were opened on request, so that the back key can close the highest of them.
#pragma once

#include <set>

class MgrActiveView {
public:
	int init();

	void setActiveLayer(int id) { _active.insert(id); }
	void removeActiveLayer(int id) { _active.erase(id); }
	bool isHasActiveView(int id) const { return _active.count(id) != 0; }
	const std::set<int>& activeViews() const { return _active; }

	void closeCurrentView();  // the back key

private:
	void backInFight();
	void backInHub();
	std::set<int> _active;
};
