// Tasks and their rewards. So far it only has its place.
#pragma once

class MgrTask {
public:
	bool init() { return true; }
};
