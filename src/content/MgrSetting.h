// The language and the way of steering. So far it only has its place.
#pragma once

class MgrSetting {
public:
	bool init() { return true; }
};
