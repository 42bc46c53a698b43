// A part of a plane that can be hit by itself.
#pragma once

#include "entities/IhasImpactZone.h"

class PlaneZone : public IhasImpactZone {
public:
	PlaneZone() : IhasImpactZone(CampPlayer) {}

	Vec2 position() const { return _node ? _node->pos : Vec2{}; }

	using IhasImpactZone::calcImpactZone;
	void calcImpactZone(Vec2 plane) {  // where the plane is; (0, 0) for what flies by itself
		if (!_node) return;
		calcImpactZone();
		world.x += plane.x;
		world.y += plane.y;
		outline = Polygon(world.corners());
	}
};
