// The game's line about a step of start-up or a screen that failed: what, in which function, at which line. The line
// numbers are fixed: they name the step to whoever reads players' logs.
#pragma once

#include "engine/core/Log.h"

inline void logAt(const char* what, const char* function, int line) {
	eng::log("%s, FUNC=%s LINE=%d", what, function, line);
}
