// The buildings of the home city. So far it only has its place.
#pragma once

class MgrBuilds {
public:
	bool init() { return true; }
	void CheckNewGuideStep() {}  // shows hints that wait
};
