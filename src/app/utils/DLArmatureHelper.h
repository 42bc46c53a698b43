// Loads a skeleton's files when a screen opens, and drops them when it closes.
#pragma once

#include <string>

#include "app/Global.h"

class DLArmatureHelper {
public:
	// From "Animation/": the description NAME.ExportJson with the pictures and sheets NAME0, NAME1 ...
	static void registerArmature(const std::string& name, int parts) {
		if (skeletons::knows(name)) return;
		const std::string path = DIR_ANIMATION + name;
		for (int i = 0; i < parts; ++i) {
			const std::string part = path + std::to_string(i);
			skeletons::load(part + ".png", part + ".plist", path + ".ExportJson");
		}
	}
	static void unregisterArmature(const std::string& name) {
		if (skeletons::knows(name)) skeletons::drop(DIR_ANIMATION + name + ".ExportJson");
	}
};
