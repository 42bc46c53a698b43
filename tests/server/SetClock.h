// The stand-in server's time, set by a test: it stands still at `now`.
#pragma once

#include "engine/core/Clock.h"

struct SetClock : eng::Clock {
	explicit SetClock(std::int64_t now = 1700000000) : now(now) { eng::useClock(this); }
	~SetClock() { eng::useClock(nullptr); }
	std::int64_t wallMicros() override { return now * 1000000; }
	std::int64_t steadyMicros() override { return now * 1000000; }

	std::int64_t now;
};
