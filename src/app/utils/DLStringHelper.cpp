/*
 * Formats durations and local times, and passes replacing on to DB_BaseItem.
 */
#include "app/utils/DLStringHelper.h"

#include <algorithm>
#include <ctime>
#include <utility>

#include "content/DB_BaseItem.h"
#include "engine/core/Format.h"

std::string DLStringHelper::getTimeHMSBySeconds(int seconds) {
	seconds = std::max(seconds, 0);
	// Hours have no upper limit; minutes and seconds wrap at 60.
	return eng::format("%02d:%02d:%02d", {seconds / 3600, seconds / 60 % 60, seconds % 60});
}

std::string DLStringHelper::timestampToFormatString(std::int64_t time, const char* format) {
	const std::time_t seconds = time;
	std::tm local{};
	char text[128];
	localtime_r(&seconds, &local);
	// strftime returns 0 when the result doesn't fit into the buffer, which gives an empty string.
	return std::string(text, std::strftime(text, sizeof(text), format, &local));
}

std::string DLStringHelper::replaceStr(std::string text, const std::string& from, const std::string& to) {
	return DB_BaseItem::replace_all(std::move(text), from, to);
}
