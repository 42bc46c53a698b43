/*
 * Sends each reading of the time through one replaceable clock, the system's by default. The clock
 * counts in microseconds, and coarser units are cut down from that by whole division.
 */
#include "engine/core/Clock.h"

#include <chrono>

namespace eng {
namespace {

struct RealClock : Clock {
	template <class C>
	static std::int64_t micros() {
		return std::chrono::duration_cast<std::chrono::microseconds>(C::now().time_since_epoch()).count();
	}
	std::int64_t wallMicros() override { return micros<std::chrono::system_clock>(); }
	std::int64_t steadyMicros() override { return micros<std::chrono::steady_clock>(); }
};

RealClock real;
// Not owned: a clock set by useClock() must live until another replaces it.
Clock* current = &real;

}  // namespace

void useClock(Clock* clock) { current = clock ? clock : &real; }

std::int64_t wallSeconds() { return current->wallMicros() / 1'000'000; }
std::int64_t wallMillis() { return current->wallMicros() / 1'000; }
std::int64_t wallMicros() { return current->wallMicros(); }
// Meant for measuring spans, as a change of the system's time does not move it.
std::int64_t steadyMillis() { return current->steadyMicros() / 1'000; }

}  // namespace eng
