// The engine's heart: the window, the frame loop and the stack of scenes.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Geometry.h"
#include "engine/input/Touch.h"
#include "engine/motion/ActionRunner.h"
#include "engine/motion/Ticker.h"
#include "engine/stage/Layer.h"

namespace eng {

class Screen;
class TouchRouter;
class WindowInput;

// What the engine calls in the game. Its destructor runs after the last scene has gone.
struct App {
	virtual ~App() = default;
	virtual bool launched() = 0;   // once, with window and sound ready; false ends the game
	virtual void frameBegins() {}  // before anything moves, also while paused
	virtual void background() {}
	virtual void foreground() {}
	virtual void backKey() {}       // Escape, or Android's back key
	virtual void windowClosed() {}  // the game ends the stage itself
};

struct Setup {
	bool headless = false;  // no window, no sound, stepped frame by frame
	std::string content;    // folder of the files that the game opens, with its separator
	std::string writable;   // folder of what it keeps; created when missing
	Guide* guide = nullptr;
};

class Stage {
public:
	static Stage* get();  // null: there is none
	explicit Stage(const Setup&);
	~Stage();

	int run(std::unique_ptr<App>);  // the window and the main loop; the program's exit code
	void end();                     // after this frame

	// ---- stepped runs: a fixed starting date, 1/60 s a frame, the same on every run
	bool begin(std::unique_ptr<App>);
	void step(int frames = 1);
	bool ended() const { return _ended; }
	void finish();  // exits the scenes and destroys the app
	// Runs so much game time apart, in order of adding, also while paused or frozen: stands in for a second thread.
	void beside(Object* owner, double seconds, std::function<void()>);
	void stopBeside(Object* owner);
	bool stepped() const { return _headless; }
	bool shot(const std::string& pngFile);  // draws the scene into a file

	// ---- the view
	void view(const std::string& name, Size frame);  // the window's title and size; a small display makes it smaller
	void design(Size);                               // all of it is shown, with bars where the frame is wider or higher
	Size design() const { return _design; }
	Size frame() const { return _frame; }
	Vec2 factor() const;  // frame pixels for each design pixel
	const std::string& name() const { return _name; }
	bool hasView() const { return !_name.empty(); }

	// ---- scenes. A switch happens at the start of the next frame: old exits, old is destroyed, new enters.
	SceneRoot* running() const { return _running; }  // may be null
	void push(SceneRoot*);
	void pop();
	void replace(SceneRoot*);

	// ---- the frame
	void interval(double seconds) { _interval = seconds; }
	void perFrame(std::function<void(float dt)> hook) { _hook = std::move(hook); }  // also while paused
	Ticker& ticker() { return *_ticker; }
	ActionRunner& actions() { return *_actions; }
	TouchRouter& touches() { return *_touches; }
	void freeze(bool frozen);  // no frames at all
	void pause(bool paused);   // frames, but nothing moves
	bool paused() const { return _paused; }
	unsigned frames() const { return _frames; }  // since the start
	App* app() const { return _app.get(); }      // null before the start and after the end

private:
	friend class Node;
	class SteppedClock;
	struct Side {
		Object* owner;
		std::int64_t micros;  // of game time between two calls
		std::function<void()> call;
		bool gone = false;
	};
	void loop();
	void frame(float dt);
	void pass(float dt);
	void callSides(std::int64_t before, std::int64_t now);
	void switchScene();
	void leaveScene();
	void showView();

	const bool _headless;
	bool _ended = false, _frozen = false, _paused = false;
	bool _resumed = true;  // the next frame counts as one sixtieth, however long the pause was
	std::string _name;
	Size _frame{640, 1136}, _design{640, 1136};
	double _interval = 1.0 / 60;
	std::vector<Ptr<SceneRoot>> _scenes;  // the last one runs after the next switch
	Ptr<SceneRoot> _running;
	std::function<void(float)> _hook;
	std::vector<std::shared_ptr<Side>> _sides;
	std::unique_ptr<App> _app;
	std::unique_ptr<SteppedClock> _clock;
	std::unique_ptr<Screen> _screen;
	std::unique_ptr<WindowInput> _input;
	std::unique_ptr<TouchRouter> _touches;
	Ptr<Ticker> _ticker;
	Ptr<ActionRunner> _actions;
	Roll _updating, _advancing;  // nodes on stage with an update or timers, and those that play by themselves
	unsigned _frames = 0, _pass = 0;
};

// Empties what was read from files; living nodes keep their pictures.
void purgeCaches();

}  // namespace eng
