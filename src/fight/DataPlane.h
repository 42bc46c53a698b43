// The plane that the player flies in a fight. So far it only has its place.
#pragma once

#include "engine/Engine.h"

class DataPlane {
public:
	int getHp() const { return 0; }
	Node* getNode() { return nullptr; }
};
