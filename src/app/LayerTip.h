// The short tip in the middle of the screen, and the shortcuts to the shared dialogs. So far tips only reach the log.
#pragma once

#include <functional>
#include <string>

#include "engine/core/Log.h"

class LayerTip {
public:
	static void OpenDialog(const std::string& text, std::function<void()> done) {
		eng::log("Tip: %s", text.c_str());
		if (done) done();
	}
};
