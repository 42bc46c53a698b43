// Production of bosses and the engineers at work. So far it only has its place.
#pragma once

class MgrBossBuild {
public:
	bool init() { return true; }
};
