// Tells when a repeated call is due. What is left over counts for the next one, so that an hour of calls takes an hour.
#pragma once

#include <algorithm>
#include <optional>
#include <utility>

namespace eng {

class Countdown {
public:
	explicit Countdown(float interval) : _interval(interval), _left(interval) {}

	// The seconds since the last call when one is due now: once a frame at most.
	std::optional<float> pass(float dt) {
		constexpr float slack = 1e-4f;  // sixty sixtieths make a second, whatever the rounding says
		_since += dt;
		_left -= dt;
		if (_left > slack) return {};
		_left = std::max(0.0f, _left + _interval);
		return std::exchange(_since, 0.0f);
	}

private:
	float _interval, _left, _since = 0;
};

}  // namespace eng
