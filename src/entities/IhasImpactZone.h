// Whose side something is on, and where it can be touched.
#pragma once

#include "entities/IhasNode.h"
#include "entities/Polygon.h"

enum TypeCamp : int {
	CampPlayer = 1,
	CampEnemy = 2,
	CampPreview = 3,  // wing shots on a preview screen
	CampFriend = 4,   // the assisting plane
};

class IhasCamp {
public:
	explicit IhasCamp(TypeCamp side) : camp(side) {}
	const TypeCamp camp;
};

class IhasImpactZone : public IhasNode, public IhasCamp {
public:
	explicit IhasImpactZone(TypeCamp side) : IhasCamp(side) {}

	virtual void calcImpactZone();     // follows the node; fighters and shots also renew their outline
	virtual void getRealImpactZone();  // takes the box from the node's size

	bool isImpact(const Rect& rect) const { return world.intersects(rect); }
	bool isImpact(const Polygon& polygon) const { return polygon.meets(outline); }
	bool isImpactCircle(Vec2 centre, float radius) const;

	Rect local;       // around the node's position
	Rect world;       // in the layers of the fight
	Polygon outline;  // the same box, turned as the node is
};
