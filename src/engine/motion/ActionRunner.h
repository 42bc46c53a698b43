// Runs the actions of the nodes that chose it: the stage owns one, and the game a slower one for hostile bullets.
#pragma once

#include "engine/core/Object.h"
#include "engine/motion/Roll.h"

namespace eng {

class ActionRunner : public Object {
public:
	~ActionRunner() override;
	bool init() { return true; }
	void update(float dt);
	void stopAll();

private:
	friend class Node;
	void advance(Node&, float dt);

	Roll _nodes;  // with actions, on stage or off
	unsigned _pass = 0;
};

}  // namespace eng
