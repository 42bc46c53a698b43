// How the player moves a plane, and how wings that have left it and a friend's plane fly behind it, on the way that it
// took.
#pragma once

#include <deque>

#include "engine/Engine.h"

class DataPlane;
class DataPlaneWing;

constexpr float PLANE_NOT_MOVE_PIXCEL = 4;  // a longer step to the side turns the plane

// The way to follow: a point for each step of whom is ahead.
class Trail {
public:
	void add(Vec2 point);  // the last one again counts once
	bool empty() const { return _points.empty(); }
	std::size_t size() const { return _points.size(); }
	Vec2 next();

private:
	std::deque<Vec2> _points;
	Vec2 _last;
};

class PlaneSteering {
public:
	explicit PlaneSteering(DataPlane& plane) : _plane(plane) {}

	void setNextFlyDelta(Vec2);                          // a step of the finger: the plane moves at once
	void setIsMoving(bool moving) { _moving = moving; }  // the finger is down
	bool isMoving() const { return _moving; }
	void calcPlaneFlyRect();
	Vec2 calcCanFlyPos(Vec2) const;  // the nearest point where the plane may be
	const Rect& flyRect() const { return _flyRect; }

	void stopWingMove();
	void setWingPos(Vec2);
	void doSalamanderWingNodeRelease();  // wings that fly by themselves leave the stage

protected:
	void placeFollowers();  // while the plane flies by itself
	void startFrom(float y) { _lastY = y; }

private:
	void doActionFly(Vec2 delta);
	void addPlaneMovePt(Vec2 point) { _trail.add(point); }
	void walkFollowPlane(const DataPlane& leader);
	void SalamanderWingWalk(Vec2 position);

	DataPlane& _plane;
	Rect _flyRect;
	bool _moving = false;
	Trail _trail, _wingTrails[2];
	float _lastY = 0;
};
