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
	int front() const;  // the highest that doesn't come and go by itself; else the stage map or the hub

	void closeCurrentView();  // the back key

private:
	void backInFight();
	void backInHub();
	std::set<int> _active;
};

// For what the server's answer opens: it does so only while the player is where he asked for it.
class AskedFrom {
public:
	void here();  // he asks now
	bool isLeft() const;

private:
	int _front = 0;
};
