// The one clock that everything follows: real when the game is played, advanced by the stage when it is stepped.
#pragma once

#include <cstdint>

namespace eng {

struct Clock {
	virtual ~Clock() = default;
	virtual std::int64_t wallMicros() = 0;    // since 1970, UTC
	virtual std::int64_t steadyMicros() = 0;  // never jumps
};

// Null brings the real one back. Any thread may read the clock; it is set before threads start.
void useClock(Clock*);

std::int64_t wallSeconds();
std::int64_t wallMillis();
std::int64_t wallMicros();
std::int64_t steadyMillis();

}  // namespace eng
