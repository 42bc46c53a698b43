// Runs something again and again: asked every frame, it says when the interval has passed.
#pragma once

class IntervalTimer {
public:
	explicit IntervalTimer(float interval) : _interval(interval) {}

	bool isTime(float dt) {
		_elapsed += dt;
		if (_elapsed < _interval) return false;
		_elapsed = 0;  // what was over is lost
		return true;
	}
	bool isTime(float dt, float newInterval) {
		_interval = newInterval;
		return isTime(dt);
	}
	void reset() { _elapsed = 0; }

private:
	float _interval, _elapsed = 0;
};
