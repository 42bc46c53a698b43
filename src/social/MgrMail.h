// The mailbox. So far it only has its place.
#pragma once

#include <string>

#include "app/utils/DLStringHelper.h"

class MgrMail {
public:
	bool init() { return true; }
	std::string getTime(int seconds) const {  // of the server's clock
		return DLStringHelper::timestampToFormatString(seconds, "%Y-%m-%d %X");
	}
};
