// Turns what happens to the window into touches, typed text and the calls of the App.
#pragma once

#include "engine/core/Geometry.h"

union SDL_Event;

namespace eng {

class Screen;
class Stage;

class WindowInput {
public:
	WindowInput(Stage& stage, const Screen& screen);
	void read();  // everything since the last call

private:
	void take(const SDL_Event&);
	void key(int code);

	Stage& _stage;
	const Screen& _screen;
	bool _pressed = false;  // the mouse
	bool _hidden = false;   // or minimised; it flickers while a window is being made,
	bool _away = false;     // so the app hears only of what lasts to the end of a read()
};

}  // namespace eng
