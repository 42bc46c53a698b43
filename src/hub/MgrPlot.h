// The story told between and during the stages. So far it only has its place.
#pragma once

class MgrPlot {
public:
	bool init() { return true; }
};
