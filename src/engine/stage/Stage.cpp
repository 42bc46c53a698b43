/*
 * Drives a run of the game frame by frame: the scene changes if the stack has a new top, input is
 * read, nodes and actions move, the picture is drawn. In a window run() loops on the steady clock;
 * a headless run is opened by begin() and moved by step(), on a clock that counts frames. Both go
 * through frame() and close with finish(). push(), pop() and end() only leave a mark that is acted
 * on later, so a running scene may call them.
 */
#include "engine/stage/Stage.h"

#include <algorithm>
#include <chrono>
#include <thread>

#include "engine/input/TouchRouter.h"
#include "engine/input/WindowInput.h"
#include "engine/skeleton/SkeletonStore.h"
#include "engine/stage/Art.h"
#include "engine/stage/Screen.h"
#include "engine/system/Audio.h"
#include "engine/system/Files.h"
#include "engine/system/Notice.h"
#include "engine/system/Settings.h"
#include "engine/ui/Layout.h"

namespace eng {
namespace {

constexpr float sixtieth = 1.0f / 60;
constexpr float longestStep = 2 * sixtieth;  // a long load slows the game instead of making every action jump

Stage* current = nullptr;

}  // namespace

// Time as a stepped run has it: from a fixed date on, a sixtieth of a second a frame.
class Stage::SteppedClock : public Clock {
public:
	std::int64_t wallMicros() override { return start + micros(); }
	std::int64_t steadyMicros() override { return start + micros(); }
	// Worked out from the total each time, so that rounding never adds up: frames 1, 2 and 3 give
	// 16666, 33333 and 50000.
	std::int64_t micros() const { return _frames * 1'000'000 / 60; }
	void advance() { ++_frames; }

private:
	static constexpr std::int64_t start = 1'709'294'400'000'000;  // 2024-03-01 12:00 UTC
	std::int64_t _frames = 0;
};

Stage* Stage::get() { return current; }

Stage::Stage(const Setup& setup)
    : _headless(setup.headless),
      _touches(std::make_unique<TouchRouter>(setup.guide)),
      _ticker(make<Ticker>()),
      _actions(make<ActionRunner>()) {
	current = this;
	if (_headless) {
		_clock = std::make_unique<SteppedClock>();
		useClock(_clock.get());
	}
	files::open(setup.content, setup.writable);
	settings::open(files::writable() + "settings");
	notice::open();
}

Stage::~Stage() {
	// Goes first, while get() still finds this stage and the stepped clock is still in use: scenes
	// and app may ask for both as they leave.
	finish();
	if (_clock) useClock(nullptr);
	_ticker = nullptr;
	_actions = nullptr;
	releaseWaiting();
	current = nullptr;
}

// ---- the run

int Stage::run(std::unique_ptr<App> app) {
	_app = std::move(app);
	_screen = std::make_unique<Screen>(true);
	_input = std::make_unique<WindowInput>(*this, *_screen);
	audio::open();
	const bool launched = _app->launched();
	if (launched) loop();
	finish();
	return launched ? 0 : 1;
}

void Stage::loop() {
	using Time = std::chrono::steady_clock;
	auto last = Time::now(), next = last;
	while (!_ended) {
		const auto now = Time::now();
		const float since = std::chrono::duration<float>(now - last).count();
		last = now;
		if (_frozen) {
			_input->read();
		} else {
			frame(std::exchange(_resumed, false) ? sixtieth : std::min(since, longestStep));
		}
		// Keeps the rhythm but drops missed beats. At 1/60 s, if a frame begun at 0 lasts 50 ms,
		// next becomes 50 and not 33.3, so no burst of frames makes up for the delay.
		next =
		    std::max(next + std::chrono::duration_cast<Time::duration>(std::chrono::duration<double>(_interval)), now);
		std::this_thread::sleep_until(next);
	}
}

bool Stage::begin(std::unique_ptr<App> app) {
	_app = std::move(app);
	_screen = std::make_unique<Screen>(false);
	const bool launched = _app->launched();
	if (!launched) finish();
	return launched;
}

void Stage::step(int frames) {
	for (; frames > 0 && !_ended; --frames) {
		const std::int64_t before = _clock->micros();
		_clock->advance();
		callSides(before, _clock->micros());
		if (!_frozen) frame(sixtieth);
	}
	if (_ended) finish();
}

void Stage::end() { _ended = true; }

void Stage::finish() {
	_ended = true;
	if (!_app) return;
	_touches->dropTouches();
	// Off the stack first, so that leaveScene() takes the scene as gone for good and cleans it up.
	std::erase(_scenes, _running);
	leaveScene();
	while (!_scenes.empty()) _scenes.pop_back();
	releaseWaiting();
	_app.reset();
	_hook = nullptr;
	releaseWaiting();
	// After the app's destructor, so that what it still sets is saved too.
	settings::flush();
	if (!_headless) audio::close();
	_input.reset();
	_screen.reset();
}

void Stage::beside(Object* owner, double seconds, std::function<void()> call) {
	// callSides() divides by this, so it must never be 0.
	const auto micros = std::max<std::int64_t>(1, std::llround(seconds * 1e6));
	if (_headless) _sides.push_back(std::make_shared<Side>(Side{owner, micros, std::move(call)}));
}

void Stage::stopBeside(Object* owner) {
	// A round of callSides() under way works on its own copy of the list and sees only this mark.
	for (const auto& side : _sides) side->gone |= side->owner == owner;
	std::erase_if(_sides, [](const auto& side) { return side->gone; });
}

// All with the same rhythm are called in the same frame, whenever they began.
void Stage::callSides(std::int64_t before, std::int64_t now) {
	// Due when a multiple of the rhythm was reached. With 100000 micros, the step from 83333 to
	// 100000 goes from 0 to 1 and calls; a rhythm shorter than a frame is still called just once a
	// frame.
	const auto due = [&](const auto& side) { return before / side->micros != now / side->micros; };
	if (std::ranges::none_of(_sides, due)) return;
	const std::vector<std::shared_ptr<Side>> sides = _sides;
	for (const auto& side : sides)
		if (due(side) && !side->gone) side->call();
}

bool Stage::shot(const std::string& pngFile) { return _screen && _screen->shot(_running, pngFile); }

// ---- the frame

void Stage::frame(float dt) {
	++_frames;
	switchScene();
	if (_input) _input->read();
	if (_frozen) return;  // the window has gone to the background
	if (_app) _app->frameBegins();
	if (!_paused) pass(dt);
	// A copy, since the hook may put another in its place while it runs.
	if (const auto hook = _hook) hook(dt);
	skeletons::loadNext();
	if (!_headless) _screen->show(_running);
	releaseWaiting();
}

void Stage::pass(float dt) {
	++_pass;
	Layout::layoutAll();
	_ticker->update(dt);
	_updating.each([&](Node& node) { node.tick(dt, _pass); });
	_actions->update(dt);
	_advancing.each([dt](Node& node) {
		if (!node.isStill()) node.advance(dt);
	});
}

void Stage::freeze(bool frozen) {
	_resumed |= _frozen && !frozen;
	_frozen = frozen;
}

void Stage::pause(bool paused) {
	_resumed |= _paused && !paused;
	_paused = paused;
}

// ---- scenes

void Stage::push(SceneRoot* scene) {
	if (scene) _scenes.emplace_back(scene);
}

void Stage::pop() {
	if (!_scenes.empty()) _scenes.pop_back();
}

void Stage::replace(SceneRoot* scene) {
	if (!scene) return;
	pop();
	push(scene);
}

// The old scene has exited and gone before the new one enters: both register their screens under the same ids.
void Stage::switchScene() {
	const auto next = [this] { return _scenes.empty() ? nullptr : _scenes.back().get(); };
	if (next() == _running) return;
	_touches->dropTouches();
	leaveScene();
	// Asked again, as onExit() of the old scene may have changed the stack.
	_running = next();
	if (_running) _running->onEnter();
}

void Stage::leaveScene() {
	if (!_running) return;
	_running->onExit();
	// A scene covered by push() is still on the stack and only exits; a popped one is cleaned up
	// as well.
	const bool comesBack = std::ranges::find(_scenes, _running.get(), &Ptr<SceneRoot>::get) != _scenes.end();
	if (!comesBack) _running->cleanUp();
	_running = nullptr;
	releaseWaiting();
}

// ---- the view

void Stage::view(const std::string& name, Size frame) {
	_name = name;
	_frame = frame;
	showView();
}

void Stage::design(Size size) {
	_design = size;
	showView();
}

void Stage::showView() {
	if (_screen) _screen->view(_name, _frame, _design);
}

Vec2 Stage::factor() const {
	// The tighter side decides: a frame of 1280 x 1704 for a design of 640 x 1136 gives min(2,
	// 1.5) = 1.5.
	const float fit = std::min(_frame.width / _design.width, _frame.height / _design.height);
	return {fit, fit};
}

void purgeCaches() {
	pictures::purge();
	skeletons::dropAll();
}

}  // namespace eng
