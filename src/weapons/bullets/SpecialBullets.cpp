/*
 * Gives shots flights of their own, put together from actions and handed to fly(). Each doAction()
 * gives up when takeOff() fails, since the paths start from the node's place. Most flights are
 * planned whole at the start; the swaying and the spiral shot add one stage after another in
 * onActionDone(), and call the base's version only to end.
 */
#include "weapons/bullets/SpecialBullets.h"

#include <cmath>

#include "app/Global.h"
#include "fight/plane/MgrPlane.h"

namespace {

// Seconds of one stage of a swaying flight. Not finite for a row that makes no sense.
float stageTime(float way, int divisor, float rate) { return std::pow(std::abs(way) / divisor, 1 / rate); }

}  // namespace

// ---- penetrating

bool DataBullePenetrate::doAction() {
	if (!takeOff()) return false;
	flyAt(static_cast<float>(row.speed));
	return true;
}

// Goes past the edge by half the picture's height, so that it is out of sight. The time comes from
// the way that is left, which allows a call in mid-flight: from 200 to -500 at a speed of 350
// takes 2 seconds.
void DataBullePenetrate::flyAt(float speed) {
	const float margin = _body->size().height / 2;
	const float end = camp == CampEnemy ? RECT_GAME.y - margin : RECT_GAME.maxY() + margin;
	fly(act::moveTo(std::abs(end - _node->pos.y) / speed, {_node->pos.x, end}));
}

// The base hears of a contact only when the pace counts it; otherwise a shot that stays inside its
// target would hit in every frame.
bool DataBullePenetrate::onHit(IhasImpactZone* target, float dt) {
	return _hits.counts(*target, dt) && DataBullet::onHit(target, dt);
}

// Only rows with 1 here and a slow speed above 0, by which flyAt() divides, take part. An
// unchanged state is ignored, and the old flight must stop or both would move the node.
void DataBullePenetrate::doChangeMoveSpeed(bool slow) {
	if (wave.v_integer[1] != 1 || wave.v_float[1] <= 0 || slow == _slow) return;
	_slow = slow;
	_node->stopActions();
	flyAt(slow ? wave.v_float[1] : static_cast<float>(row.speed));
}

// ---- boomerang and jump

bool DataBulleBoomerang::doAction() {
	if (!takeOff()) return false;
	const Vec2 start = _node->pos;
	const auto speed = static_cast<float>(row.speed);
	// Without a time of its own it flies out for half the field's height: at a height of 800 and a
	// speed of 400 that is 1 second. The way back has the same speed.
	const float seconds = wave.v_float[1] > EPSINON ? wave.v_float[1] : RECT_GAME.height / 2 / speed;
	const Vec2 turn = along(row.angle_open_fire, seconds * speed);
	const Vec2 end = wave.v_integer[1] == 1 ? edge(row.angle_open_fire + 180) : start;
	fly(act::seq({act::moveTo(seconds, turn), act::moveTo((end - turn).length() / speed, end)}));
	return true;
}

bool DataBulletJumpTo::doAction() {
	if (!takeOff()) return false;
	// One number holds both offsets: 120080 means 120 across and 80 up. A negative one makes both
	// negative, as division and remainder keep the sign.
	const Vec2 offset{static_cast<float>(wave.v_integer[1] / 1000), static_cast<float>(wave.v_integer[1] % 1000)};
	fly(act::seq({act::jumpTo(wave.v_float[1], _node->pos + offset, wave.v_float[2], wave.v_integer[2]),
	              moveTo(edge(row.angle_open_fire))}));
	return true;
}

// ---- aimed after a while

bool DataBulletDelaytStraightTarget::doAction() {
	constexpr float waits = 2.3f;
	if (!takeOff()) return false;
	look();
	// The wait ends with a last look, because heading() is taken from the rotation it sets. _aims
	// goes off first, so that onUpdate() no longer turns the shot in flight. With no plane it
	// keeps its last direction.
	_node->run(act::seq({act::delay(waits), act::call([this] {
		                     _aims = false;
		                     look();
		                     fly(moveTo(edge(heading())));
	                     })}));
	return true;
}

void DataBulletDelaytStraightTarget::onUpdate(float) {
	if (_aims) look();
}

void DataBulletDelaytStraightTarget::look() {
	if (const DataPlane* plane = g->_mgrPlane->getDataPlane()) _node->rotation = up() - wayTo(plane->position());
}

// ---- the electric field

bool DataBulletElectronic::doAction() {
	auto* field = dynamic_cast<Skeleton*>(_body.get());  // a sprite would never end
	if (!field || !takeOff()) return false;
	_node->rotation = 0;
	field->onMovement([this](Skeleton*, int kind, const std::string&) {
		// Both a finished play and a finished loop count. Testing for exactly 0 ends the shot
		// once, even if more events follow.
		if (kind != Skeleton::started && --_playsLeft == 0) onActionDone();
	});
	return true;
}

void DataBulletElectronic::calcImpactZone() {
	if (!_node) return;
	const Size size = _body->size();
	local = {size.width * -0.4f, size.height * -0.4f, size.width * 0.8f, size.height * 0.8f};
	DataBullet::calcImpactZone();
}

// ---- swaying

bool DataBulletSwing::doAction() {
	// The first stage starts like all later ones. It may end the shot at once, outside the field
	// or with a senseless row, and then add() has to hear of it.
	if (!takeOff()) return false;
	onActionDone();
	return !released;
}

void DataBulletSwing::onActionDone() {
	constexpr struct {
		// A width of 80 leads to 80, 0, -80 and back to 0, seen from the start. With a rate above
		// 1 it is slowest at the outer points.
		float side;
		act::Ease ease;
	} stages[] = {{1, act::Ease::out}, {-1, act::Ease::in}, {-1, act::Ease::out}, {1, act::Ease::in}};
	const auto& [side, ease] = stages[_leg++ % std::size(stages)];
	// A width of 80, a divisor of 5 and a rate of 2 give the root of 16, so 4 seconds.
	const float width = wave.v_float[1], rate = wave.v_float[2], seconds = stageTime(width, wave.v_integer[1], rate);
	if (hasLeftField(_node->pos) || !std::isfinite(seconds)) return DataBullet::onActionDone();
	// Without a least time a width of 0 would give stages that take no time, don't fall and so
	// never leave the field.
	const float time = std::max(seconds, static_cast<float>(FPS));
	fly(act::all({act::ease(ease, act::moveBy(time, {side * width, 0}), rate),
	              act::moveBy(time, {0, -time * static_cast<float>(row.speed)})}));
}

bool DataBulletSpiral::doAction() {
	if (!takeOff()) return false;
	onActionDone();
	return !released;
}

// Four stages in a circle. The computed time moves only the last two, which go right and then left
// by the same way; in the first two, with fixed times, it just shows whether the row makes sense.
void DataBulletSpiral::onActionDone() {
	const int stage = _leg++ % 4 + 1;
	const Vec2 from = _node->pos;
	const float drop = wave.v_float[2] / 2, rise = wave.v_float[3] / 2;
	const float seconds = stageTime(stage < 3 ? drop : rise, wave.v_integer[1], wave.v_float[1]);
	log("DataBulletSpiral::doAction%d ptFlyFrom: %f, %f\n", stage, from.x, from.y);
	if (hasLeftField(from) || !std::isfinite(seconds)) return DataBullet::onActionDone();

	if (stage == 1) return fly(act::jumpTo(3, from + Vec2{150, 0}, 100, 1));
	if (stage == 2)
		return fly(act::all({act::moveTo(8, from + Vec2{0, -400}),
		                     act::ease(act::Ease::out, act::moveTo(1, from + Vec2{50, 0}), 0.05f)}));
	const float time = std::max(seconds, static_cast<float>(FPS));
	const float side = time * static_cast<float>(row.speed) * (stage == 3 ? 1 : -1);
	fly(act::moveBy(time, {side, rise}));
}
