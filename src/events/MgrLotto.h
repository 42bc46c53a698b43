// The lottery. So far it only has its place.
#pragma once

class MgrLotto {
public:
	bool init() { return true; }
};
