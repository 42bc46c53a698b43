// Calls functions from frame to frame for objects that are no nodes. The stage owns one; a second one with a time
// scale of its own slows the bullets down.
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"
#include "engine/motion/Countdown.h"

namespace eng {

class Ticker : public Object {
public:
	float timeScale = 1;  // multiplies the time that it hands on

	bool init() { return true; }
	void update(float dt);
	// Smaller priorities first, then in order of adding. Added during an update, a function first runs in the next one.
	void eachFrame(Object* owner, std::function<void(float dt)>, int priority = 0);
	// One call a frame at most; what is left over counts for the next. Starting a key that runs starts it anew.
	void every(Object* owner, std::string_view key, float seconds, std::function<void(float sinceLast)>);
	void stop(Object* owner);  // everything of this owner; owners must call it before they go
	void stop(Object* owner, std::string_view key);

private:
	struct Entry {
		Object* owner;
		std::string key;
		std::function<void(float)> call;
		int priority = 0;
		std::optional<Countdown> countdown = {};  // none: every frame
		bool gone = false;
	};
	void add(Entry);
	static void run(Entry&, float dt);

	std::vector<std::shared_ptr<Entry>> _entries;  // by priority
	std::vector<std::shared_ptr<Entry>> _added;    // since the last update began
};

}  // namespace eng
