// The picture files of the icons, by number.
#pragma once

#include <map>
#include <string>

class MgrIcon {
public:
	bool init();
	const std::string& findById(int id) const;  // "Icon/icon_100.png"; empty when missing

private:
	std::map<int, std::string> _paths;
};
