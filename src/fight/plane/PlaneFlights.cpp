/*
 * Moves the plane's node with sequences of actions. Most flights store their callback in _appeared
 * and go through arrive, whose sequence ends in onActionAppear; that clears the flags and calls
 * back. The flights of victory and of the end of a run carry the callback in their own sequence
 * instead. There is one slot for the callback, so a new flight replaces what an earlier one left
 * there. The flames are children of the plane, made once and then only shown or hidden.
 */
#include "fight/plane/PlaneFlights.h"

#include <utility>

#include "app/Global.h"
#include "content/MgrSound.h"
#include "fight/MgrBonus.h"
#include "fight/MgrEffect.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/BlinkOpacity.h"
#include "fight/plane/MgrPlane.h"
#include "fight/plane/createSkeleton.h"
#include "fightui/LayerBg.h"
#include "hub/stages/MgrTollgate.h"

namespace {

constexpr Vec2 PLACE{0, -300}, PLACE_WITH_FRIEND{0, -200}, PLACE_OF_SPRINTS{0, 300};
constexpr int SOUND_FLAMES = 3030, SOUND_LEAVES = 2009;

bool endless() { return g->_mgrBattle->getTypeBattle() == TollgateEndless; }

// The speed is one width of the game area a second: half a width takes 0.5 seconds.
Act* flyTo(Vec2 from, Vec2 to) { return act::moveTo((to - from).length() / RECT_GAME.width, to); }

}  // namespace

void PlaneFlights::arrive(Act* flight, Act* afterwards) {
	// What comes afterwards, such as blinking, starts when the callback has already run.
	_plane.getNode()->run(act::seq({flight, act::call([this] { onActionAppear(); }), afterwards}));
}

void PlaneFlights::onActionAppear() {
	_appears = _endsSprint = false;
	// The slot is emptied before the call, so the callback may itself start a flight and store the
	// next one.
	if (const Done done = std::exchange(_appeared, {})) done();
}

// ---- into the fight

void PlaneFlights::doActionAppear(Done done) {
	_appeared = std::move(done);
	enter(g->_mgrTollgate->getAssistantPlaneEquip().empty() ? PLACE : PLACE_WITH_FRIEND, true);
}

void PlaneFlights::doActionAppearByendless(Done done, bool blink) {
	_appeared = std::move(done);
	// Without a sprint this is the usual entrance. With one, the plane flies to the higher place,
	// and the sprint opens as the first step of the sequence.
	if (g->_mgrBattle->getSprintCount() < 1) return enter(PLACE, blink);
	showSuper();
	enter(PLACE_OF_SPRINTS, false, [] { g->_mgrBattle->OpenSprintCount(); });
}

void PlaneFlights::enter(Vec2 target, bool blink, Done begin) {
	Node* node = _plane.getNode();
	if (!node) return;
	// Half the node's height below the lower edge of the game area.
	const Vec2 start{0, RECT_GAME.y - node->size().height / 2};
	node->visible = true;
	_plane.placeAll(start);
	_appears = true;
	arrive(act::seq({act::call(std::move(begin)), act::ease(act::Ease::backOut, flyTo(start, target))}),
	       blink ? BlinkOpacity::create(3, 3) : nullptr);
}

void PlaneFlights::doRelive() {
	Node* node = _plane.getNode();
	if (!node) return;
	const Vec2 start{0, -700};
	node->visible = true;
	node->stopActions();
	node->pos = start;
	_appears = true;
	_plane.startFlySound();
	_plane.doBullet(BulletNormal);
	// The battle changes its state only on arrival, not when the flight begins.
	_appeared = [this] {
		_plane.doActionProtect();
		g->_mgrBattle->doState(endless() ? BattleSkillSprintEnd : BattleFighting);
	};
	// The level is normal by now, so leaving super mode cannot step down any further: it is held
	// at 0.
	_plane.doSuper(false);
	arrive(flyTo(start, PLACE));
	DataPlane::_mgrDataSkillTrigger.doTrigger(SkillConditionRelived, 1);
}

// ---- and away

void PlaneFlights::doActionWin(Done done) {
	// Comes before the check of the node, so the bonuses are processed even when there is nothing
	// to fly away.
	g->_mgrBonus->processWinDone();
	auto* node = dynamic_cast<Skeleton*>(_plane.getNode());
	if (!node) return;
	node->onMovement({});
	const Vec2 target{node->pos.x, RECT_GAME.maxY() + node->size().height};
	// One height of the game area a second: with a height of 1000, a way of 900 takes 0.9 seconds,
	// after the wait of 1.5.
	const float seconds = (target - node->pos).length() / RECT_GAME.height;
	node->run(act::seq({act::delay(1.5f), act::call([] { g->_mgrSound->playEffect(SOUND_LEAVES); }),
	                    act::moveTo(seconds, target), act::call(std::move(done))}));
	_plane.stopFlySound();
	_plane.leadFrom(node->pos.y);
}

// ---- the endless mode

void PlaneFlights::doActionStopSuperByendless(Done done) {
	Node* node = _plane.getNode();
	if (!endless() || !node) return;
	_appeared = std::move(done);
	hideSuper();
	if (auto* sky = findScreen<LayerBg>()) sky->setSprint(false);
	// Stays set until onActionAppear. The way back takes 2 seconds from wherever the plane is.
	_endsSprint = true;
	_plane.leadFrom(node->pos.y);
	arrive(act::ease(act::Ease::backOut, act::moveTo(2, PLACE)));
}

void PlaneFlights::doActionPlayDeadSprint() {
	Node* node = _plane.getNode();
	if (!endless() || !node) return;
	node->visible = true;
	// Neither flag is set for this flight, and x stays as it is. The flames light up on arrival,
	// if a sprint is left.
	_appeared = [this] {
		if (g->_mgrBattle->getSprintCount() >= 1) showSuper();
	};
	arrive(flyTo(node->pos, {node->pos.x, PLACE_OF_SPRINTS.y}));
}

void PlaneFlights::doActionDead(Done done) {
	if (auto* node = dynamic_cast<Skeleton*>(_plane.getNode())) {
		node->onMovement({});
		node->play("Left_Stand", -1, 1);
		node->run(
		    act::seq({act::all({act::scaleTo(1.2f, 0), act::moveBy(1.2f, {0, 200})}), act::call(std::move(done))}));
	}
	// Sent at once, without waiting for the 1.2 seconds of shrinking, and also when there is no
	// skeleton to shrink.
	_plane.postQuitUnlimitBattle();
}

// ---- the flames of a sprint

void PlaneFlights::addFlamesTo(Node& plane) {
	const auto add = [&](int animation, int z) {
		Skeleton* flame = createSkeleton(animation);
		if (!flame) return flame;
		flame->visible = false;
		plane.add(flame, z);
		return flame;
	};
	// One flame is drawn over the plane's other parts, one behind them; both wait unseen for
	// showSuper.
	_flameTop = add(ID_DEFFECT_SPRINT_TOP, 9999);
	_flameBottom = add(ID_DEFFECT_SPRINT_BOTTOM, -1);
}

void PlaneFlights::showSuper() {
	for (const Ptr<Skeleton>& flame : {_flameTop, _flameBottom}) {
		if (!flame) continue;
		flame->visible = true;
		flame->playIndex(0);
	}
	// An earlier sound ends first, or its handle would be overwritten and it could no longer be
	// stopped.
	stopFlameSound();
	_flameSound = g->_mgrSound->playEffect(SOUND_FLAMES);
}

void PlaneFlights::hideSuper() {
	for (const Ptr<Skeleton>& flame : {_flameTop, _flameBottom}) {
		if (!flame) continue;
		flame->stop();
		flame->visible = false;
	}
	stopFlameSound();
}

// The handle becomes 0 as it is passed on, so an old one is not used twice.
void PlaneFlights::stopFlameSound() { g->_mgrSound->stopEffect(std::exchange(_flameSound, 0)); }
