// What a node has once it moves: its running actions and its timers, and its places in the lists that drive them.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/motion/Act.h"
#include "engine/motion/ActionRunner.h"
#include "engine/motion/Countdown.h"

namespace eng {

struct Motion {
	struct Running {
		Ptr<Act> act;    // null: over, and soon forgotten
		Ptr<Act> given;  // what it is a copy of
		int tag = 0;
		unsigned addedIn = 0;  // the runner's pass: it may not begin in the same one,
		float spare = 0;       // unless the end of another action had so much time left over
		bool started = false;
	};
	struct Timer {
		std::string key;
		std::function<void(float)> call;
		Countdown countdown;
		bool once;
		unsigned addedIn;  // the stage's pass: its first one is the next
		bool gone = false;
	};

	std::vector<Running> actions;
	std::vector<std::shared_ptr<Timer>> timers;
	bool updates = false, advances = false;
	unsigned updatesSince = 0;

	ActionRunner* chosen = nullptr;  // null: the stage's. It lists the node for good, and so can clear this
	ActionRunner* runner = nullptr;  // who lists the node now
	int acting = -1, updating = -1, advancing = -1;
	int walks = 0;  // loops over the two lists that are under way: nothing is erased meanwhile
	bool holes = false;

	void tidy() {
		if (walks > 0 || !std::exchange(holes, false)) return;
		std::erase_if(actions, [](const Running& running) { return !running.act; });
		std::erase_if(timers, [](const auto& timer) { return timer->gone; });
	}
};

// The time that an action had left over when it ended, while its end calls run: what they start on the same node may
// use it at once.
class SpareTime {
public:
	SpareTime(const Node* node, float seconds)
	    : _nodeBefore(std::exchange(_node, node)), _secondsBefore(std::exchange(_seconds, seconds)) {}
	~SpareTime() {
		_node = _nodeBefore;
		_seconds = _secondsBefore;
	}
	static float of(const Node* node) { return _node == node ? _seconds : 0; }

private:
	static inline const Node* _node = nullptr;
	static inline float _seconds = 0;
	const Node* _nodeBefore;
	float _secondsBefore;
};

}  // namespace eng
