/*
 * Turns a screen's id into a new screen through one of two tables, for the hub or for fights.
 * `known` tells an id without an entry from a creator that returned null.
 */
#include "app/screens.h"

#include <map>

namespace {

using Screens = std::map<TypeLayer, LayerBase* (*)()>;

template <class T>
LayerBase* screen() {
	return T::create();
}

const Screens hub = {};

const Screens fight = {};

LayerBase* create(const Screens& screens, TypeLayer id, bool& known) {
	const auto found = screens.find(id);
	known = found != screens.end();
	return known ? found->second() : nullptr;
}

}  // namespace

LayerBase* createHubScreen(TypeLayer id, bool& known) { return create(hub, id, known); }
LayerBase* createFightScreen(TypeLayer id, bool& known) { return create(fight, id, known); }
