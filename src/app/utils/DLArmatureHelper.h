// Loads a skeleton's files when a screen opens, and drops them when the last one that registered it has closed: a screen
// leaves a frame after the next one has come, which may show the same skeleton.
#pragma once

#include <map>
#include <string>

#include "app/Global.h"

class DLArmatureHelper {
public:
	// From "Animation/": the description NAME.ExportJson with the pictures and sheets NAME0, NAME1 ...
	static void registerArmature(const std::string& name, int parts) {
		++users()[name];
		if (skeletons::knows(name)) return;
		const std::string path = DIR_ANIMATION + name;
		for (int i = 0; i < parts; ++i) {
			const std::string part = path + std::to_string(i);
			skeletons::load(part + ".png", part + ".plist", path + ".ExportJson");
		}
	}
	// Once for each time that the same caller has registered it.
	static void unregisterArmature(const std::string& name) {
		const auto found = users().find(name);
		if (found != users().end() && --found->second > 0) return;
		if (found != users().end()) users().erase(found);
		if (skeletons::knows(name)) skeletons::drop(DIR_ANIMATION + name + ".ExportJson");
	}

private:
	static std::map<std::string, int>& users() {
		static std::map<std::string, int> users;
		return users;
	}
};
