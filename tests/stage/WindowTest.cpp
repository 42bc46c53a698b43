/*
 * Runs an app in a window and feeds it SDL events, then compares what it was told with one string.
 * The launch queues a click, a key and the hiding of the window; background() queues the return,
 * foreground() the quitting, and windowClosed() ends the stage. So each step sets off the next,
 * and run() returns only if none is lost.
 */
#include <SDL.h>

#include <thread>

#include "StageTest.h"
#include "engine/stage/Screen.h"

namespace {

std::string events;

void push(SDL_Event event) { SDL_PushEvent(&event); }
void pushKey(SDL_Keycode code) {
	SDL_Event event{.type = SDL_KEYDOWN};
	event.key.keysym.sym = code;
	push(event);
}
void pushWindow(SDL_WindowEventID id) {
	SDL_Event event{.type = SDL_WINDOWEVENT};
	event.window.event = id;
	push(event);
}

void pushMouse(SDL_EventType type, int x, int y) {
	SDL_Event event{.type = type};
	event.button.button = SDL_BUTTON_LEFT;
	event.button.x = x;
	event.button.y = y;
	push(event);
}

struct TouchedLayer : Layer {
	bool onTouchBegan(Touch* touch, Event*) override {
		events += format("touch %.0f,%.0f ", {touch->point.x, touch->point.y});
		return true;
	}
	void onTouchEnded(Touch*, Event*) override { events += "lifted "; }
};

struct WindowApp : App {
	bool launched() override {
		Stage& stage = *Stage::get();
		stage.view("A window", {640, 1136});  // which the display of the tests, 1024 x 768, makes smaller
		SceneRoot* scene = make<SceneRoot>();
		Layer* layer = make<TouchedLayer>();
		layer->touch(true);
		scene->add(layer);
		stage.push(scene);
		// The window is 432 x 768 here and y runs down, so 108 becomes 108 / 432 * 640 = 160, and
		// 192 becomes 1136 - 192 / 768 * 1136 = 852.
		pushMouse(SDL_MOUSEBUTTONDOWN, 108, 192);
		pushMouse(SDL_MOUSEBUTTONUP, 108, 192);
		pushKey(SDLK_ESCAPE);
		pushWindow(SDL_WINDOWEVENT_MINIMIZED);
		// Minimizing has already sent the app to the background; the expected string has that word
		// once.
		pushWindow(SDL_WINDOWEVENT_HIDDEN);
		return true;
	}
	void backKey() override { events += "key "; }
	void background() override {
		events += "background ";
		Stage::get()->freeze(true);
		pushWindow(SDL_WINDOWEVENT_RESTORED);
	}
	void foreground() override {
		events += "foreground ";
		Stage::get()->freeze(false);
		push({.type = SDL_QUIT});
	}
	void windowClosed() override {
		events += "closed ";
		Stage::get()->end();
	}
	~WindowApp() override { events += "gone"; }
};

}  // namespace

TEST(Window, KeepsItsShapeWhereItMustBeSmaller) {
	const Size frame{640, 1136};
	EXPECT_EQ(fitInto({1920, 1200}, frame), frame);
	// The height decides: 640 * 768 / 1136 is 432.7, cut to 432. Below, the width does: 1136 * 480
	// / 640 = 852.
	EXPECT_EQ(fitInto({1366, 768}, frame), (Size{432, 768}));
	EXPECT_EQ(fitInto({480, 2000}, frame), (Size{480, 852}));
}

TEST(Window, TellsTheAppWhatHappensToIt) {
	const TestFolder folder;
	Stage stage{eng::Setup{.headless = false, .content = CONTENT_PACK, .writable = folder.path, .guide = nullptr}};
	std::vector<float> steps;
	stage.perFrame([&](float dt) {
		steps.push_back(dt);
		if (steps.size() == 1) std::this_thread::sleep_for(std::chrono::milliseconds(200));  // a long load
	});
	EXPECT_EQ(stage.run(std::make_unique<WindowApp>()), 0);
	EXPECT_EQ(events, "touch 160,852 lifted key background foreground closed gone");
	// The sleep of 200 ms must not become one great leap: a step is at most two frames long.
	for (const float dt : steps) EXPECT_LE(dt, 2 / 60.0f + 1e-6f);
}
