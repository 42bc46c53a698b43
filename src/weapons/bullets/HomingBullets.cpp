/*
 * Flies the two homing kinds as chains of short straight legs, each ending in onActionDone(),
 * which aims again and starts the next. The missile picks its target and turning side once, after
 * a straight start, while the enemies' shot corrects towards the plane before each leg. When _aims
 * drops to false, one last leg leads to the edge of the field and the shot ends there.
 */
#include "weapons/bullets/HomingBullets.h"

#include <algorithm>
#include <cmath>

#include "app/Global.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"

namespace {

// Together they set how tightly the missile curves: a half turn of 180 degrees takes 60 legs, or
// 480 points.
constexpr float leg = 8, turn = 3;  // points, degrees

// How far one way is from another, counter-clockwise.
float between(float from, float to) { return std::remainder(to - from, 360.0f); }

}  // namespace

// ---- the missile

bool DataBulletTrack::doAction() {
	constexpr float start = 200;
	if (!takeOff()) return false;
	fly(moveTo(edge(row.angle_open_fire, start)));
	return true;
}

void DataBulletTrack::choose() {
	if (const DataEnemy* enemy = camp == CampPlayer ? g->_mgrEnemy->calcNearestEnemyByTrack(_node->pos) : nullptr)
		_target = enemy->id;
	// The side is fixed here for the whole chase. A target counter-clockwise of the heading needs
	// a smaller rotation, hence -1.
	if (const auto place = target()) _turn = between(heading(), wayTo(*place)) > 0 ? -1 : 1;
}

std::optional<Vec2> DataBulletTrack::target() const {
	const DataPlane* plane = camp == CampEnemy ? g->_mgrPlane->getDataPlane() : nullptr;
	if (plane) return plane->position();
	// Looked up by id for each leg, so an enemy that has gone yields no place instead of a stale
	// pointer.
	const DataEnemy* enemy = _target ? g->_mgrEnemy->findDataEnemy(_target) : nullptr;
	return enemy ? std::optional(enemy->world.middle()) : std::nullopt;
}

void DataBulletTrack::onActionDone() {
	if (_leg++ == 0) choose();
	const auto place = target();
	// _leg is already raised, so without a target after the first leg an enemy's missile still
	// flies on, but later it ends at once. A player's missile flies straight on in either case.
	const bool lost = !place && camp == CampEnemy && _leg > 1;
	if (!_aims || lost) return DataBullet::onActionDone();
	place ? steer(*place) : flyOn();
}

void DataBulletTrack::steer(Vec2 target) {
	const float off = between(heading(), wayTo(target));
	// Within one step the rest is corrected exactly, which avoids swinging about the target; from
	// then on it flies straight.
	if (std::abs(off) <= turn) {
		_node->rotation -= off;
		return flyOn();
	}
	_node->rotation += _turn * turn;
	_turned += turn;
	// After a full circle, 120 steps, it gives up the chase instead of going round for ever.
	if (_turned >= 360) return flyOn();
	fly(moveTo((target - _node->pos).length() <= leg ? target : along(heading(), leg)));
}

void DataBulletTrack::flyOn() {
	_aims = false;
	fly(moveTo(edge(heading())));
}

// ---- the enemies' homing shot

bool DataBulletEnemyTrack::doAction() {
	if (!takeOff()) return false;
	steer();
	return true;
}

void DataBulletEnemyTrack::steer() {
	const float length = wave.v_float[1], most = static_cast<float>(wave.v_integer[1]);
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (plane) {
		const Vec2 way = plane->position() - _node->pos;
		const float off = between(heading(), wayTo(plane->position()));
		// Turns by at most the wave's limit: 30 degrees off with a limit of 5 turns it by 5.
		_node->rotation -= std::clamp(off, -most, most);
		// off was measured before the turn, so aiming stops once the shot already pointed at the
		// plane and is within one leg of its height.
		if (std::abs(off) < 0.001f && std::abs(way.y) <= length) _aims = false;
	}
	const Vec2 next = along(heading(), length);
	// A leg shorter than 1 would hardly get on, and one that ends outside the field is replaced by
	// the last flight to the edge.
	if (!plane || length < 1 || !RECT_GAME.contains(next)) _aims = false;
	fly(moveTo(_aims ? next : edge(heading())));
}

void DataBulletEnemyTrack::onActionDone() { _aims ? steer() : DataBullet::onActionDone(); }
