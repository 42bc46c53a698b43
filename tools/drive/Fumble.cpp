#include "Fumble.h"

#include <iterator>
#include <random>

#include "app/frame/LayerBase.h"
#include "app/scenes/SceneFight.h"
#include "engine/input/TouchRouter.h"

namespace {

class Fumbler {
public:
	Fumbler(Game& game, unsigned seed) : _game(game), _random(seed) {}

	void play(float seconds) {
		static constexpr void (Fumbler::*habits[])() = {&Fumbler::tap,        &Fumbler::tap,   &Fumbler::tap,
		                                                &Fumbler::twoFingers, &Fumbler::swipe, &Fumbler::open,
		                                                &Fumbler::back,       &Fumbler::wait,  &Fumbler::type};
		const auto end = wallMillis() + static_cast<std::int64_t>(seconds * 1000);
		while (_game.running() && wallMillis() < end) (this->*habits[below(std::size(habits))])();
	}

private:
	int below(std::size_t count) { return static_cast<int>(_random() % count); }

	Vec2 somewhere() {
		const Size all = Stage::get()->design();
		const int x = below(static_cast<std::size_t>(all.width)), y = below(static_cast<std::size_t>(all.height));
		return {static_cast<float>(x), static_cast<float>(y)};
	}
	Vec2 button() {  // mostly: where there are none, anywhere
		Vec2 at = somewhere();
		for (int i = 0; i < 10 && !dynamic_cast<Button*>(Stage::get()->touches().target(at)); ++i) at = somewhere();
		return at;
	}

	void tap() { _game.probe.tap(button()); }
	void twoFingers() {
		constexpr int second = 2;
		const Vec2 at = button();
		Stage::get()->touches().touch(TouchEventType::began, at, second);
		tap();
		Stage::get()->touches().touch(TouchEventType::ended, at, second);
	}
	void swipe() {
		const Vec2 from = somewhere(), to = somewhere();
		_game.probe.drag(from, below(2) ? Vec2{from.x, to.y} : to, 1 + below(12));
	}
	void type() { _game.probe.type("星1"); }
	void open() {  // whether a button leads there or not
		const bool fights = dynamic_cast<SceneFight*>(Stage::get()->running());
		const ScreenTable& screens = fights ? fightScreens : hubScreens;
		const TypeLayer id = std::next(screens.begin(), below(screens.size()))->first;
		if (id != TypeLayerDebugDialogue && id != TypeLayerGameEnd) openScreen(id);
		_game.step();
	}
	void back() {
		_game.probe.backKey();
		for (int i = 0; i < 3; ++i) _game.step();
		if (_game.running()) closeScreen(TypeLayerGameEnd);  // one tap there, and the fun is over
	}
	void wait() {
		for (int i = below(60); i > 0; --i) _game.step();
	}

	Game& _game;
	std::mt19937 _random;
};

}  // namespace

void fumble(Game& game, float seconds, unsigned seed) { Fumbler(game, seed).play(seconds); }
