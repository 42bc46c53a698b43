#include "social/LayerFriendPlaneAvatar.h"

#include <algorithm>

#include "app/Global.h"
#include "fight/plane/MgrPlane.h"

void LayerFriendPlaneAvatar::setFriendPlane(int fighter, int wingman) {
	_fighter = fighter;
	_wingman = wingman;
}

void LayerFriendPlaneAvatar::onEnter() {
	LayerBase::onEnter();
	if (_parts[0]) return playAll("Stand", true);  // it was here before
	Skeleton* hull = g->_mgrPlane->getfriendPlaneAvatar(_fighter, _wingman);
	if (!hull) return;
	add(hull);
	_parts[0] = hull;
	for (const int wing : {1, 2}) _parts[wing] = dynamic_cast<Skeleton*>(hull->child(wing));
	hull->onMovement([this](Skeleton*, int kind, const std::string& movement) { onAnimationEvent(kind, movement); });
	playAll("Stand", true);
	updateOn(true);
}

void LayerFriendPlaneAvatar::onExit() {
	LayerBase::onExit();
	stopAll();
	updateOn(false);
}

void LayerFriendPlaneAvatar::playAll(const char* movement, bool again) {
	for (Skeleton* part : _parts)
		if (part) part->play(movement, -1, again);
}

void LayerFriendPlaneAvatar::stopAll() {
	for (Skeleton* part : _parts)
		if (part) part->stop();
}

void LayerFriendPlaneAvatar::update(float dt) {
	LayerBase::update(dt);
	if (std::ranges::count(_parts, nullptr) || !_timer.isTime(dt)) return;
	stopAll();
	if (_state == returns) return;
	playAll(_state == stands ? "Super" : "Super_Re", false);
	_state = _state == stands ? swells : returns;
}

void LayerFriendPlaneAvatar::onAnimationEvent(int kind, const std::string& movement) {
	if (kind == Skeleton::started) return;
	if (movement == "Super") {
		playAll("Super_Stand", true);
		_state = swollen;
	} else if (movement == "Super_Re") {
		playAll("Stand", true);
		_state = stands;
	}
}
