#include "engine/motion/ActionRunner.h"

#include "engine/motion/Motion.h"
#include "engine/stage/Node.h"

namespace eng {
namespace {

constexpr int maxLegs = 16;  // actions that begin with another's left-over time, for each node and pass

}  // namespace

ActionRunner::~ActionRunner() {
	_nodes.each([this](Node& node) {
		Motion& motion = *node._motion;
		motion.runner = motion.chosen = nullptr;
		_nodes.leave(motion.acting);
	});
}

void ActionRunner::update(float dt) {
	++_pass;
	_nodes.each([&](Node& node) { advance(node, dt); });
}

void ActionRunner::stopAll() {
	_nodes.each([](Node& node) { node.stopActions(); });
}

void ActionRunner::advance(Node& node, float dt) {
	Motion& motion = *node._motion;
	int legs = maxLegs;
	++motion.walks;
	// Callbacks may add to the list, empty its places, and take the node off the stage.
	for (std::size_t i = 0; i < motion.actions.size() && node.mayMove(); ++i) {
		Motion::Running& running = motion.actions[i];
		const Ptr<Act> act = running.act;
		if (!act) continue;
		float time = dt;
		if (running.addedIn == _pass) {
			if (running.spare <= 0 || act->instant() || legs == 0) continue;
			--legs;
			time = running.spare;
		}
		if (!std::exchange(running.started, true)) act->start(&node);
		if (act->step(time) < 0 || motion.actions[i].act != act) continue;
		const Motion::Running ended = std::exchange(motion.actions[i], {});
		motion.holes = true;
	}
	--motion.walks;
	motion.tidy();
	if (motion.actions.empty() && motion.runner == this && !motion.chosen) {
		_nodes.leave(motion.acting);
		motion.runner = nullptr;
	}
}

}  // namespace eng
