// Steers the plane by touches as a simple player does: under the nearest enemy, to what drops close by, away from what
// would hit it. He has heard the story before.
#pragma once

#include "FightView.h"
#include "engine/stage/Probe.h"

class Pilot {
public:
	explicit Pilot(eng::Probe& hands, bool dodges = true) : _hands(hands), _dodges(dodges) {}
	~Pilot() { lift(); }
	void steer();  // in each frame

private:
	void tapAway();  // the story
	void lift();

	eng::Probe& _hands;
	const bool _dodges;  // else he flies into everything
	FightWatch _watch;
	std::optional<eng::Vec2> _finger;  // where it lies on the window
};
