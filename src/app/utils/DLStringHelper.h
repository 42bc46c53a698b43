// Times as texts, and replacing in texts.
#pragma once

#include <cstdint>
#include <string>

class DLStringHelper {
public:
	static std::string getTimeHMSBySeconds(int seconds);  // "01:02:05", "100:00:00"; below 0 counts as 0
	static std::string timestampToFormatString(std::int64_t time,
	                                           const char* format);  // local time, as strftime has it
	static std::string replaceStr(std::string text, const std::string& from, const std::string& to = "");
};
