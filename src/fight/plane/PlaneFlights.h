// The flights that a plane makes by itself: into the fight, back to life, away after a victory, and the sprints of the
// endless mode. Each calls back at its end, unless the plane has gone before.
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
	void doActionStopSuperByendless(Done);  // back from a sprint
	void doActionPlayDeadSprint();          // to the place of the last one
	void doActionDead(Done);                // the end of a run, of which the server hears

	// ---- the flames of a sprint
	void showSuper();
	void hideSuper();

	bool getIsPlaneAppear() const { return _appears; }                   // it flies in
	bool getIsPlaneInEndSprintByEndless() const { return _endsSprint; }  // it flies back from a sprint

protected:
	void addFlamesTo(Node& plane);
	void doRelive();  // flies in again; the battle goes on at its end
	void stopFlameSound();

private:
	void enter(Vec2 target, bool blink, Done begin = {});
	void arrive(Act* flight, Act* afterwards = nullptr);
	void onActionAppear();

	DataPlane& _plane;
	Done _appeared;
	bool _appears = false, _endsSprint = false;
	Ptr<Skeleton> _flameTop, _flameBottom;
	unsigned _flameSound = 0;
};
