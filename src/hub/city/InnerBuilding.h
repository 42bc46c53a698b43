// A building of the home city: its figure, and the bar of a repair under way. The city's screen places it and tells it
// its state.
#pragma once

#include <string>

#include "engine/Engine.h"

enum InnerBuldingStatue : int {
	BuildingNormal = 0,
	BuildingLocked = 1,
	BuildingDamaged = 2,
	BuildingInRepair = 3,
	BuildingRepaired = 4  // for a moment
};

class InnerBuilding : public Node {
public:
	// Null for an unknown one. While on stage it is known to MgrBuilds.
	static InnerBuilding* CreateBuilding(int id) { return make<InnerBuilding>(id); }
	bool init(int id);
	void initUIElement(Layout& panel);  // its place, which may hold a bar for repairs

	int id() const { return _id; }  // an InnerBuldingTypeID
	InnerBuldingStatue getbuildStatue() const { return _statue; }
	int getrepairTime() const;  // seconds left

	void doNormal();
	void doLock();
	void doBroken(int percent);              // of its strength that is left
	void doRepair(int left, int whole = 0);  // seconds; the bar shows how much of the whole is left
	void doSupper();                         // shows that it is whole again
	void doTouchBeginEffect();
	void doTouchEndEffect();

	void onEnter() override;
	void onExit() override;

private:
	void enter(InnerBuldingStatue, const char* movement);
	void repairGoesOn();
	void showBar(bool);

	int _id = 0;
	InnerBuldingStatue _statue = BuildingNormal;
	Skeleton* _figure = nullptr;
	Layout* _barPanel = nullptr;  // null: it has none
	Progress* _bar = nullptr;     // only hall, armory and star are repaired
	int _repairTotal = 0;         // seconds; 0: none runs
	std::int64_t _repairedAt = 0;
	std::string _beforeTouch;  // the movement that a touch has interrupted
};
