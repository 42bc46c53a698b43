/*
 * Plays touches, typing and app events into the running stage and collects what is logged and
 * witnessed. Taps and drags step the stage themselves, so their effects have had a frame when they
 * return; type() runs no frame here. A stage has to exist before any of the input calls.
 */
#include "engine/stage/Probe.h"

#include "engine/core/Log.h"
#include "engine/core/Witness.h"
#include "engine/input/TouchRouter.h"
#include "engine/stage/Stage.h"

namespace eng {

Probe::Probe() {
	// Both listeners hold this object, so the destructor has to take them off before it is gone.
	onLog([this](const std::string& line) { log.push_back(line); });
	onSeen([this](Seen kind, const std::string& what) {
		auto& list = kind == Seen::box ? boxes : kind == Seen::sound ? sounds : missing;
		list.push_back(what);
	});
}

Probe::~Probe() {
	onLog({});
	onSeen({});
}

void Probe::touch(TouchEventType type, Vec2 point) { Stage::get()->touches().touch(type, point); }

void Probe::tap(Vec2 point) {
	touch(TouchEventType::began, point);
	Stage::get()->step();
	touch(TouchEventType::ended, point);
	Stage::get()->step();
}

bool Probe::tap(std::string_view path) {
	const SceneRoot* scene = Stage::get()->running();
	const Node* target = scene ? scene->find(path) : nullptr;
	// The touch goes to the point, not to the node: true means that it was found, not that it
	// answered.
	if (target) tap(target->toWindow(target->box().middle()));
	return target != nullptr;
}

void Probe::drag(Vec2 from, Vec2 to, int frames) {
	touch(TouchEventType::began, from);
	for (int i = 1; i <= frames; ++i) {
		Stage::get()->step();
		touch(TouchEventType::moved, from + (to - from) * (static_cast<float>(i) / static_cast<float>(frames)));
	}
	touch(TouchEventType::ended, to);
	Stage::get()->step();
}

void Probe::type(std::string_view utf8) { Stage::get()->touches().type(utf8); }
void Probe::backKey() { Stage::get()->app()->backKey(); }
void Probe::background() { Stage::get()->app()->background(); }
void Probe::foreground() { Stage::get()->app()->foreground(); }

}  // namespace eng
