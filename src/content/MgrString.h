// Every text that the player sees. So far it only has its place.
#pragma once

#include <string>

class MgrString {
public:
	bool init() { return true; }
	const std::string& findById(int) const {
		static const std::string none;
		return none;
	}
};
