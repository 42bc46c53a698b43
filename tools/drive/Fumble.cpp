#include "Fumble.h"

#include <algorithm>
#include <iterator>
#include <random>
#include <stdexcept>

#include "Finder.h"
#include "app/frame/LayerBase.h"
#include "app/scenes/SceneFight.h"
#include "engine/input/TouchRouter.h"
#include "pvp/MgrPVPBossView.h"

namespace {

class Fumbler {
public:
	Fumbler(Game& game, unsigned seed, int screen) : _game(game), _random(seed), _screen(screen) {}

	void play(float seconds) {
		static constexpr void (Fumbler::*habits[])() = {&Fumbler::tap,        &Fumbler::tap,   &Fumbler::tapTwice,
		                                                &Fumbler::twoFingers, &Fumbler::swipe, &Fumbler::open,
		                                                &Fumbler::back,       &Fumbler::wait,  &Fumbler::type};
		const auto end = wallMillis() + static_cast<std::int64_t>(seconds * 1000);
		while (_game.running() && wallMillis() < end) {
			(this->*habits[below(std::size(habits))])();
			if (_game.running()) expectButton();
		}
	}

private:
	int below(std::size_t count) { return static_cast<int>(_random() % count); }

	Vec2 somewhere() {
		const Size all = Stage::get()->design();
		const int x = below(static_cast<std::size_t>(all.width)), y = below(static_cast<std::size_t>(all.height));
		return {static_cast<float>(x), static_cast<float>(y)};
	}
	Vec2 button() {  // mostly: where there are none, anywhere
		Vec2 at{};
		for (int i = 0; i < 10; ++i) {
			at = somewhere();
			if (!isButton(at)) continue;
			_lastButton = wallMillis();
			break;
		}
		return at;
	}
	static bool isButton(Vec2 at) { return dynamic_cast<Button*>(Stage::get()->touches().target(at)); }

	// Screens without a button are to go by themselves, or with a tap anywhere.
	void expectButton() {
		if (wallMillis() - _lastButton < patience) return;
		for (int i = 0; i < overlayFrames && _game.running(); ++i) _game.step();
		if (!_game.running()) return;
		_lastButton = wallMillis();
		const Size all = Stage::get()->design();
		for (float y = 0; y < all.height; y += fingertip)
			for (float x = 0; x < all.width; x += fingertip)
				if (isButton({x, y})) return;
		const Node* target = Stage::get()->touches().target({all.width / 2, all.height / 2});
		throw std::runtime_error("no button can be reached any more: touches reach " + describe(target));
	}

	void tap() { _game.probe.tap(button()); }
	void tapTwice() {
		const Vec2 at = button();
		_game.probe.tap(at);
		for (int i = 5 + below(20); i > 0 && _game.running(); --i) _game.step();
		if (_game.running()) _game.probe.tap(at);
	}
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
		const int any = std::next(screens.begin(), below(screens.size()))->first, id = _screen ? _screen : any;
		// Two take the fun away; two block everything until somebody fills them.
		constexpr int never[] = {TypeLayerDebugDialogue, TypeLayerGameEnd, TypeLayerExtendMessageBox,
		                         TypeLayerFightResLoader};
		// The back buttons of these close only what lies on their stack.
		constexpr int stacked[] = {TypeLayerPVPPlanetBase, TypeLayerEnemyPlanetBase, TypeLayerPVPBossInfo,
		                           TypeLayerPVPBossList, TypeLayerPVPBossDetail};
		if (std::ranges::find(stacked, id) != std::end(stacked)) {
			if (findScreen(TypeLayerGuiMain)) MgrPVPBossView::getInstance()->pushView(static_cast<TypeLayer>(id));
		} else if (std::ranges::find(never, id) == std::end(never)) {
			openScreen(id);
		}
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

	static constexpr std::int64_t patience = 10'000;
	static constexpr int overlayFrames = 150;  // in which the waiting overlay, which may have just come, goes again
	static constexpr float fingertip = 20;

	Game& _game;
	std::mt19937 _random;
	const int _screen;  // 0: any
	std::int64_t _lastButton = wallMillis();
};

}  // namespace

void fumble(Game& game, float seconds, unsigned seed, int screen) { Fumbler(game, seed, screen).play(seconds); }
