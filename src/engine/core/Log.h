// The one road into the log: a line each, to standard error and to whoever listens.
#pragma once

#include <functional>
#include <string>

namespace eng {

[[gnu::format(printf, 1, 2)]] void log(const char* format, ...);

// Hears every line after this call, from any thread; tests and the script player look for lines here.
void onLog(std::function<void(const std::string& line)> listener);

}  // namespace eng
