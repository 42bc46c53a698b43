// The player's planes in a fight. So far it only has its place.
#pragma once

#include "fight/plane/DataPlane.h"

class MgrPlane {
public:
	bool init() { return true; }
	DataPlane* getDataPlane() { return nullptr; }  // null outside fights

	int getCabinFirstPlaneID() const { return _cabinFirstPlaneId; }
	void setCabinFirstPlaneID(int group) { _cabinFirstPlaneId = group; }

	int group = 1;  // the plane group that flies

private:
	int _cabinFirstPlaneId = 1;
};
