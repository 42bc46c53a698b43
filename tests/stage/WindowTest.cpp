#include <SDL.h>

#include <thread>

#include "StageTest.h"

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
		stage.view("A window", {320, 568});
		SceneRoot* scene = make<SceneRoot>();
		Layer* layer = make<TouchedLayer>();
		layer->touch(true);
		scene->add(layer);
		stage.push(scene);
		pushMouse(SDL_MOUSEBUTTONDOWN, 100, 68);
		pushMouse(SDL_MOUSEBUTTONUP, 100, 68);
		pushKey(SDLK_ESCAPE);
		pushWindow(SDL_WINDOWEVENT_MINIMIZED);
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

TEST(Window, TellsTheAppWhatHappensToIt) {
	const TestFolder folder;
	Stage stage{eng::Setup{.headless = false, .content = CONTENT_PACK, .writable = folder.path, .guide = nullptr}};
	std::vector<float> steps;
	stage.perFrame([&](float dt) {
		steps.push_back(dt);
		if (steps.size() == 1) std::this_thread::sleep_for(std::chrono::milliseconds(200));  // a long load
	});
	EXPECT_EQ(stage.run(std::make_unique<WindowApp>()), 0);
	EXPECT_EQ(events, "touch 200,1000 lifted key background foreground closed gone");
	EXPECT_EQ(stage.factor(), (Vec2{0.5f, 0.5f}));
	for (const float dt : steps) EXPECT_LE(dt, 2 / 60.0f + 1e-6f);
}
