// Status effects. So far it only has its place.
#pragma once

class MgrBuffer {
public:
	bool init() { return true; }
};
