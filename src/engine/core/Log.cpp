#include "engine/core/Log.h"

#include <cstdarg>
#include <cstdio>
#include <mutex>

namespace eng {
namespace {

std::mutex mutex;
std::function<void(const std::string&)>& heard() {
	// Never destroyed: static objects may still have something to say when they go.
	static auto& listener = *new std::function<void(const std::string&)>;
	return listener;
}

}  // namespace

void log(const char* format, ...) {
	va_list args, again;
	va_start(args, format);
	va_copy(again, args);
	std::string line(std::vsnprintf(nullptr, 0, format, args), '\0');
	std::vsnprintf(line.data(), line.size() + 1, format, again);
	va_end(again);
	va_end(args);

	const std::lock_guard lock(mutex);
	std::fprintf(stderr, "%s\n", line.c_str());
	if (heard()) heard()(line);
}

void onLog(std::function<void(const std::string&)> listener) {
	const std::lock_guard lock(mutex);
	heard() = std::move(listener);
}

}  // namespace eng
