// The player's hands and a witness's eyes, for tests and the script player. Keeps what the game says while it lives.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/input/Touch.h"

namespace eng {

class Probe {
public:
	Probe();
	~Probe();

	void touch(TouchEventType, Vec2 point);
	void tap(Vec2 point);             // down, a frame, up, a frame
	bool tap(std::string_view path);  // the middle of a widget below the running scene
	void drag(Vec2 from, Vec2 to, int frames = 10);
	void type(std::string_view utf8);
	void backKey();
	void background();
	void foreground();

	std::vector<std::string> log, boxes, sounds, missing;
};

}  // namespace eng
