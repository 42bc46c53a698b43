// What the pilot and a script's expectations see of the running fight, in the coordinates of its layers.
#pragma once

#include <cstddef>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"

struct FightView {
	struct Threat {
		eng::Rect box;
		eng::Vec2 velocity;  // points a second
	};
	eng::Rect plane;  // where it can be hit
	std::vector<Threat> threats;
	std::vector<eng::Vec2> targets;
	std::vector<eng::Vec2> bonuses;
};

bool somebodySpeaks();  // and the fight waits until the player touches the screen

// Looks at the fight once a frame, and so knows how everything moves.
class FightWatch {
public:
	std::optional<FightView> look();  // nothing while the player has no plane to steer

private:
	std::map<int, eng::Vec2> _places;  // in the last frame, by id
};

// What could hurt the plane now.
struct Danger {
	std::size_t flying = 0;  // hostile shots, missiles, stones and fire
	bool ships = false;      // that may fire; haulers don't
};
Danger dangerInFight();

// enemies, bullets (the player's), hostile (theirs) or bonuses. Throws a std::runtime_error for anything else.
std::size_t countInFight(const std::string& what);
