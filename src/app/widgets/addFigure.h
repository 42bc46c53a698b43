// Puts a skeletal animation into a screen.
#pragma once

#include "engine/Engine.h"

// Null, and nothing is added, when there is none of this name.
inline Skeleton* addFigure(Node& parent, const char* name, Vec2 pos, int z) {
	Skeleton* figure = Skeleton::create(name);
	if (!figure) return nullptr;
	figure->pos = pos;
	parent.add(figure, z);
	return figure;
}
