// Skeletal animations by id. So far it only has its place.
#pragma once

class MgrAnimation {
public:
	bool init() { return true; }
};
