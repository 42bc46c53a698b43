// Blinks between half and full opacity, and ends with full.
#pragma once

#include <cmath>

#include "engine/Engine.h"

class BlinkOpacity : public TimedAct {
public:
	BlinkOpacity(float seconds, int blinks) : TimedAct(seconds), _blinks(blinks) {}
	static BlinkOpacity* create(float seconds, int blinks) { return act::own<BlinkOpacity>(seconds, blinks); }

	Act* clone() const override { return new BlinkOpacity(*this); }
	Act* reverse() const override { return create(duration(), _blinks); }
	void update(float t) override {
		// With 9 blinks, t = 0.05 gives 0.45 and half opacity, t = 0.1 gives 0.9 and full opacity.
		// At t = 1 the fraction is 0, so only isDone() makes the end full.
		const float blink = t * _blinks;
		target()->opacity = isDone() || blink - std::floor(blink) > 0.5f ? 255 : 128;
	}

private:
	int _blinks;
};
