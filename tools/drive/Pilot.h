// Steers the plane by touches as a simple player does: under the nearest enemy, to what drops close by, away from what
// would hit it. He has heard the story before.
#pragma once

#include <deque>
#include <string>

#include "FightView.h"
#include "engine/stage/Probe.h"

// How well somebody flies. All numbers are frames.
struct Skill {
	bool steers = true;  // else his finger only rests on the plane
	bool dodges = true;  // else he flies into everything
	int late = 0;        // what he sees is so old
	int holds = 0;       // and he keeps a way for so long
	int looksAway = 0;   // after having looked for as long: then he dodges nothing

	// dodging, careless, idle, slow or half (slow, and half of the time he looks away: the nearest to a casual player).
	// Throws a std::runtime_error for anybody else.
	static Skill of(const std::string& name);
};

class Pilot {
public:
	explicit Pilot(eng::Probe& hands, Skill skill = {}) : _hands(hands), _skill(skill) {}
	~Pilot() { lift(); }
	void steer();  // in each frame

private:
	eng::Vec2 decide(const FightView& now);  // the step for this frame
	void tapAway();                          // the story
	void lift();

	eng::Probe& _hands;
	const Skill _skill;
	FightWatch _watch;
	std::deque<FightView> _seen;  // oldest first, from what he sees now on
	eng::Vec2 _step;              // that he holds
	int _held = 0, _frame = 0;
	std::optional<eng::Vec2> _finger;  // where it lies on the window
};
