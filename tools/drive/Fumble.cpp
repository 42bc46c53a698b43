#include "Fumble.h"

#include <functional>
#include <iterator>
#include <random>

#include "app/frame/LayerBase.h"
#include "app/scenes/SceneFight.h"
#include "engine/input/TouchRouter.h"

void fumble(Game& game, float seconds, unsigned seed) {
	std::mt19937 random(seed);
	const auto below = [&random](unsigned count) { return static_cast<int>(random() % count); };
	const auto somewhere = [&] {
		const Size all = Stage::get()->design();
		return Vec2{static_cast<float>(below(all.width)), static_cast<float>(below(all.height))};
	};
	const auto button = [&] {  // mostly: where there are none, anywhere
		Vec2 at = somewhere();
		for (int i = 0; i < 10 && !dynamic_cast<Button*>(Stage::get()->touches().target(at)); ++i) at = somewhere();
		return at;
	};
	const auto swipe = [&] {
		const Vec2 from = somewhere();
		game.probe.drag(from, below(2) ? Vec2{from.x, somewhere().y} : somewhere(), 1 + below(12));
	};
	const auto twoFingers = [&] {
		constexpr int second = 2;
		const Vec2 at = button();
		Stage::get()->touches().touch(TouchEventType::began, at, second);
		game.probe.tap(button());
		Stage::get()->touches().touch(TouchEventType::ended, at, second);
	};
	const auto open = [&] {  // whether a button leads there or not
		const bool fights = dynamic_cast<SceneFight*>(Stage::get()->running());
		const ScreenTable& screens = fights ? fightScreens : hubScreens;
		const TypeLayer id = std::next(screens.begin(), below(screens.size()))->first;
		if (id != TypeLayerDebugDialogue && id != TypeLayerGameEnd) openScreen(id);
		game.step();
	};
	const auto back = [&] {
		game.probe.backKey();
		for (int i = 0; i < 3 && game.running(); ++i) game.step();
		if (game.running() && findScreen(TypeLayerGameEnd)) closeScreen(TypeLayerGameEnd);  // it ends the fun at once
	};
	const auto wait = [&] {
		for (int i = below(60); i > 0 && game.running(); --i) game.step();
	};
	const std::function<void()> habits[] = {[&] { game.probe.tap(button()); },
	                                        [&] { game.probe.tap(button()); },
	                                        [&] { game.probe.tap(button()); },
	                                        twoFingers,
	                                        swipe,
	                                        open,
	                                        back,
	                                        wait,
	                                        [&] { game.probe.type("星1"); }};

	const auto end = wallMillis() + static_cast<std::int64_t>(seconds * 1000);
	while (game.running() && wallMillis() < end) habits[below(std::size(habits))]();
}
