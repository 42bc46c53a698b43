// Stopwatches that any screen finds by number.
#pragma once

#include <cstdint>
#include <map>
#include <optional>

#include "engine/core/Clock.h"

class DLTimerHelper {
public:
	static DLTimerHelper* getInstance(int key) {
		static std::map<int, DLTimerHelper> all;
		return &all[key];
	}

	// False when it runs already and isn't to be restarted.
	bool startRecording(bool restart) {
		if (_start && !restart) return false;
		_start = eng::steadyMillis();
		return true;
	}
	void stopRecording() { _start.reset(); }
	int getDurationInSecond() const {  // 0 when stopped
		return _start ? static_cast<int>((eng::steadyMillis() - *_start) / 1000) : 0;
	}

private:
	std::optional<std::int64_t> _start;
};
