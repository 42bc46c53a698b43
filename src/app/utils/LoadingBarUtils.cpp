/*
 * Moves one bar a step further at each call of the stage's ticker. play() ends the run before it
 * and stores the signed way to go; tick() uses that up, and finish() then calls back. stop() cuts
 * a run short.
 */
#include "app/utils/LoadingBarUtils.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

constexpr char timer[] = "loading bar";

Ptr<LoadingBarUtils>& instance() {
	static auto& only = *new Ptr<LoadingBarUtils>;  // never destroyed: it may hold a bar when the program ends
	return only;
}

}  // namespace

LoadingBarUtils* LoadingBarUtils::getInstance() {
	if (!instance()) instance() = make<LoadingBarUtils>();
	return instance();
}

void LoadingBarUtils::purgeInstance() {
	if (const auto old = std::exchange(instance(), nullptr)) old->stop();
}

void LoadingBarUtils::play(LoadingBar* bar, float target, Object* object, std::function<void(LoadingBar*)> done,
                           float interval, int step) {
	stop();
	if (!bar) return;
	_bar = bar;
	_object = object;
	_done = std::move(done);
	_remaining = target - bar->percent();
	// Where stop() puts the bar: 250 gives 50, and -30 gives 70.
	_final = static_cast<float>((static_cast<int>(target) % 100 + 100) % 100);
	_step = std::max(step, 1);
	Stage::get()->ticker().every(this, timer, interval, [this](float) { tick(); });
}

void LoadingBarUtils::stop() {
	if (Stage* stage = Stage::get()) stage->ticker().stop(this, timer);
	setPercent(_final);
	_bar = nullptr;
	_object = nullptr;
	_done = nullptr;
}

void LoadingBarUtils::setPercent(float percent) {
	if (_bar) _bar->setPercent(percent);
}

void LoadingBarUtils::tick() {
	// The last step takes exactly what remains, so 0 is reached without a rounding error.
	if (_remaining == 0) return finish();
	const float way = std::copysign(std::min(static_cast<float>(_step), std::fabs(_remaining)), _remaining);
	_remaining -= way;
	float percent = getPercent() + way;
	// From 80 to 130 in steps of 20 the bar shows 100, 20 and 30.
	if (percent > 100) percent -= 100;
	if (percent < 0) percent += 100;
	setPercent(percent);
}

void LoadingBarUtils::finish() {
	Stage::get()->ticker().stop(this, timer);
	// The members are cleared before the call, so that a play() inside `done` finds nothing to
	// stop and keeps what it sets. `held` keeps the object alive meanwhile.
	const auto bar = std::exchange(_bar, nullptr);
	const auto held = std::exchange(_object, nullptr);
	if (const auto done = std::exchange(_done, nullptr)) done(bar);  // may start the next bar
}
