// Tells who fired a shot.
#pragma once

#include "entities/IhasImpactZone.h"

struct InfoEnemy;

struct Shooter {
	TypeCamp camp = CampPlayer;
	int id = 0;     // the IhasId of the enemy, or of the plane's part
	int rowId = 0;  // its row in the content
	int level = 1;
	const InfoEnemy* row = nullptr;  // of enemies only
};

class IhasOwner {
public:
	explicit IhasOwner(const Shooter& shooter) : owner(shooter) {}
	const Shooter owner;
};
