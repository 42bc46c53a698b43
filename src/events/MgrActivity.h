// Activities that run for a while. So far it only has its place.
#pragma once

class MgrActivity {
public:
	bool init() { return true; }
};
