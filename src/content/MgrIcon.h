// Icon pictures by id. So far it only has its place.
#pragma once

class MgrIcon {
public:
	bool init() { return true; }
};
