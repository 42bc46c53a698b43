// The flights that a plane makes by itself: into the fight, back to life, away after a victory, and the sprints of the
// endless mode. Each calls back at its end.
#pragma once

#include <functional>

#include "engine/Engine.h"

class DataPlane;

class PlaneFlights {
public:
	using Done = std::function<void()>;

	explicit PlaneFlights(DataPlane& plane) : _plane(plane) {}

	void doActionAppear(Done);
	void doActionWin(Done);

	// ---- the endless mode
	void doActionAppearByendless(Done, bool blink);
	void doActionStopSuperByendless(Done);   // the sprint is over
	void doActionPlayDeadSprint(Done = {});  // before the last sprint; who calls isn't told of its end
	void doActionDead(Done);                 // the end of a run, of which the server hears

	// ---- the flames of a sprint
	void showSuper();
	void hideSuper();

	bool getIsPlaneAppear() const { return _appears; }  // its followers are placed behind it
	bool getIsPlaneInEndSprintByEndless() const { return _endsSprint; }

protected:
	void addFlamesTo(Node& plane);
	void doRelive();  // flies in again; the battle goes on at its end

private:
	void onActionAppear();

	DataPlane& _plane;
	Done _appeared, _won, _left;
	bool _appears = false, _endsSprint = false;
	Ptr<Skeleton> _flameTop, _flameBottom;
	unsigned _flameSound = 0;
};
