#include "engine/input/WindowInput.h"

#include <SDL.h>

#include "engine/input/TouchRouter.h"
#include "engine/stage/Screen.h"
#include "engine/stage/Stage.h"

namespace eng {
namespace {

constexpr int mouse = -1;  // its number among the fingers

}  // namespace

WindowInput::WindowInput(Stage& stage, const Screen& screen) : _stage(stage), _screen(screen) {
	SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
	SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
}

void WindowInput::read() {
	for (SDL_Event event; SDL_PollEvent(&event);) take(event);
	if (_away == _hidden) return;
	_away = _hidden;
	_away ? _stage.app()->background() : _stage.app()->foreground();
}

void WindowInput::take(const SDL_Event& event) {
	const auto touch = [this](TouchEventType type, Vec2 point, int finger) {
		_stage.touches().touch(type, point, finger);
	};
	const auto mouseAt = [this](int x, int y) {
		return _screen.toDesign({static_cast<float>(x), static_cast<float>(y)});
	};
	const auto fingerAt = [&] { return _screen.fingerToDesign({event.tfinger.x, event.tfinger.y}); };
	const int finger = static_cast<int>(event.tfinger.fingerId);

	switch (event.type) {
		case SDL_MOUSEBUTTONDOWN:
			if (event.button.button != SDL_BUTTON_LEFT) return;
			_pressed = true;
			return touch(TouchEventType::began, mouseAt(event.button.x, event.button.y), mouse);
		case SDL_MOUSEMOTION:
			if (_pressed) touch(TouchEventType::moved, mouseAt(event.motion.x, event.motion.y), mouse);
			return;
		case SDL_MOUSEBUTTONUP:
			if (event.button.button != SDL_BUTTON_LEFT) return;
			_pressed = false;
			return touch(TouchEventType::ended, mouseAt(event.button.x, event.button.y), mouse);
		case SDL_FINGERDOWN: return touch(TouchEventType::began, fingerAt(), finger);
		case SDL_FINGERMOTION: return touch(TouchEventType::moved, fingerAt(), finger);
		case SDL_FINGERUP: return touch(TouchEventType::ended, fingerAt(), finger);
		case SDL_TEXTINPUT: return _stage.touches().type(event.text.text);
		case SDL_KEYDOWN: return key(event.key.keysym.sym);
		case SDL_QUIT: return _stage.app()->windowClosed();
		case SDL_WINDOWEVENT:
			switch (event.window.event) {
				case SDL_WINDOWEVENT_MINIMIZED:
				case SDL_WINDOWEVENT_HIDDEN: _hidden = true; return;
				case SDL_WINDOWEVENT_RESTORED:
				case SDL_WINDOWEVENT_SHOWN: _hidden = false; return;
			}
	}
}

void WindowInput::key(int code) {
	if (code == SDLK_BACKSPACE) _stage.touches().deleteBackwards();
	if (code == SDLK_ESCAPE || code == SDLK_AC_BACK) _stage.app()->backKey();
}

}  // namespace eng
