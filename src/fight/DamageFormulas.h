// Works out the damage of every hit. So far it only has its place.
#pragma once

class DamageFormulas {
public:
	bool init() { return true; }
};
