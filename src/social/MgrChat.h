// Chat and voice messages. So far it only has its place.
#pragma once

class MgrChat {
public:
	bool init() { return true; }
};
