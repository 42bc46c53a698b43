// Runs a loading bar to a new value step by step. Beyond 100 the bar starts over, as experience does that passes a
// level. There is one for the whole game: it drives one bar at a time.
#pragma once

#include <functional>

#include "engine/Engine.h"

class LoadingBarUtils : public Object {
public:
	static LoadingBarUtils* getInstance();
	static void purgeInstance();
	bool init() { return true; }

	// From the bar's percent to `target`, `step` percent each `interval` seconds; then calls `done` on the object, which
	// is held until then. Stops what ran before.
	void play(LoadingBar* bar, float target, Object* object, std::function<void(LoadingBar*)> done, float interval,
	          int step);
	void stop();  // the bar jumps to its end; nobody is told

	float getPercent() const { return _bar ? _bar->percent() : 0; }
	void setPercent(float);

private:
	void tick();
	void finish();

	Ptr<LoadingBar> _bar;
	Ptr<Object> _object;
	std::function<void(LoadingBar*)> _done;
	float _remaining = 0;  // percent; below 0 downward
	float _final = 0;
	int _step = 1;
};
