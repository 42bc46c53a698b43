// How the player moves a plane, and what flies behind it: wings that have left the hull, and a friend's plane. They
// follow on the way that the plane took, at a distance.
#pragma once

#include <array>
#include <deque>
#include <vector>

#include "engine/Engine.h"

class DataPlane;

inline constexpr float PLANE_NOT_MOVE_PIXCEL = 4;  // a longer step to the side turns the plane

// The way of somebody who is followed, point by point.
class Trail {
public:
	struct Distance {
		float least, most;   // so close the follower waits; farther away it catches up at once
		std::size_t points;  // in between it lets the trail grow so long
	};

	void add(Vec2 point);  // the last one again counts once
	void follow(Node* follower, Vec2 leader, const Distance&);

private:
	std::deque<Vec2> _points;
	Vec2 _last;
};

class PlaneSteering {
public:
	explicit PlaneSteering(DataPlane& plane) : _plane(plane) {}

	void setNextFlyDelta(Vec2);      // a step of the finger: the plane moves at once
	Vec2 calcCanFlyPos(Vec2) const;  // the nearest point where the plane may be

protected:
	void calcPlaneFlyRect();
	void placeAll(Vec2);                      // with all that follow
	std::vector<Node*> flyingWings() const;   // both, or none when they sit on the hull
	void placeFollowers();                    // while the plane flies by itself
	void leadFrom(float y) { _ledFrom = y; }  // they go as far up or down as the plane does from here

private:
	void turn(float dx);
	void SalamanderWingWalk(Vec2 leader);
	void bringUpFollowers();
	DataPlane* getFriendPlane() const;     // null also for a friend's plane itself
	std::vector<Node*> followers() const;  // with a friend's plane and its wings

	DataPlane& _plane;
	Rect _flyRect;
	Trail _trail;  // that this plane follows, when it is a friend's
	std::array<Trail, 2> _wingTrails;
	float _ledFrom = 0;
};
