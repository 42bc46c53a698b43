/*
 * Keeps a flag set until one wait takes it, under the mutex that Signal() holds too, so a signal
 * given before the wait isn't lost.
 */
#include "net/link/Locks.h"

#include <algorithm>

namespace base {

MyMultiEvent::MyMultiEvent(int flags, bool signalled) : _flags(std::max(flags, 0), signalled) {}

int MyMultiEvent::Wait(int ms) {
	int flag = WAIT_TIMED_OUT;
	const auto taken = [&] {
		const auto set = std::find(_flags.begin(), _flags.end(), true);
		if (set == _flags.end()) return false;
		*set = false;
		flag = static_cast<int>(set - _flags.begin());
		return true;
	};
	std::unique_lock lock(_mutex);
	if (ms < 0) {
		_signal.wait(lock, taken);
	} else {
		// With 0 ms a flag that is set already is still taken, without sleeping.
		_signal.wait_for(lock, std::chrono::milliseconds(ms), taken);
	}
	return flag;
}

int MyMultiEvent::Signal(int flag) {
	const std::lock_guard lock(_mutex);
	if (flag < 0 || flag >= static_cast<int>(_flags.size())) return -1;
	_flags[flag] = true;
	_signal.notify_one();
	return 0;
}

}  // namespace base
