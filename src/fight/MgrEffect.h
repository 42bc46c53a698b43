// Explosions and other effects that play once in a fight. So far it only has its place.
#pragma once

class MgrEffect {
public:
	bool init() { return true; }
	void pauseAllEffectAnimation(bool) {}
};
