// Steers the plane by touches as a simple player does: under the nearest enemy, away from what would hit it. He has
// heard the story before.
#pragma once

#include "FightView.h"
#include "engine/stage/Probe.h"

class Pilot {
public:
	explicit Pilot(eng::Probe& hands) : _hands(hands) {}
	~Pilot() { lift(); }
	void steer();  // in each frame

private:
	void tapAway();  // the story
	void lift();

	eng::Probe& _hands;
	FightWatch _watch;
	std::optional<eng::Vec2> _finger;  // where it lies on the window
};
