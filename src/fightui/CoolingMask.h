// Lies over a button that rests: a dark disc that drains away, and the seconds left.
#pragma once

#include <functional>
#include <string>

#include "engine/Engine.h"

class CoolingMask : public Node {
public:
	bool init(const std::string& picture, bool mirrored);
	void begin(float seconds, std::function<void()> done = {});  // shows it; hiding it is up to who hears of the end

private:
	Progress* _disc = nullptr;
	TextBox* _left = nullptr;
};
