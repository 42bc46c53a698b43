/*
 * Flies shots along straight legs, each handed to fly(). When one is done, onActionDone() either
 * starts the next or lets the base end the shot; a shrapnel shot first makes its splinters there.
 * The plain straight shot can also grow out of a mask, blink, and aim together with its volley
 * through the target kept in MgrBullet.
 */
#include "weapons/bullets/StraightBullets.h"

#include <algorithm>
#include <cmath>

#include "app/Global.h"
#include "app/utils/logAt.h"
#include "fight/plane/MgrPlane.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

float degreesOf(Vec2 way) { return std::atan2(way.y, way.x) * 57.29578f; }

}  // namespace

// ---- straight

Node* DataBulletStraight::getNode() {
	if (_node || !DataBullet::getNode() || wave.v_integer[1] == 0) return _node;
	_mask = make<Clip>();
	_mask->add(_body);
	_node = _mask;
	grow(0);
	return _node;
}

// _aside turns the whole volley: it is taken from the flight's angle and added to the rotation,
// which runs the other way round. A shot without timed legs flies to the edge at once.
bool DataBulletStraight::doAction() {
	if (!takeOff()) return false;
	if (wave.v_integer[4] == 1 && camp == CampEnemy) _aside = aim();
	_node->rotation = wave.v_integer[5] != 0 ? up() - static_cast<float>(wave.v_integer[5]) : _node->rotation + _aside;
	fly(moveTo(edge(row.angle_open_fire - _aside, timedLeg() > 0 ? timedLeg() : INFINITY)));
	return true;
}

// A volley stays together: all of it flies to where the plane was at its first shot.
float DataBulletStraight::aim() const {
	// A reference, so the first shot of a wave stores the target for those after it. The angle is
	// taken from the gun and against straight down: a target at -60 degrees gives -30, and a row's
	// -90 becomes -90 + 30 = -60.
	Vec2& target = g->_mgrBullet->aim();
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (_firstOfWave && plane) target = plane->position();
	return -degreesOf(target - *calcPosOwner()) - 90;
}

void DataBulletStraight::onActionDone() {
	// Up to two turns follow the first leg, and 0 means none; the zeros at the end keep _leg + 1
	// inside the array. The last turn given flies to the edge: with 45 and 0 the shot turns once,
	// to 45, and ends there.
	const float ways[] = {wave.v_float[1], wave.v_float[2], 0, 0};
	const float way = ways[_leg], next = ways[_leg + 1];
	++_leg;
	if (timedLeg() <= 0 || way == 0) return DataBullet::onActionDone();
	fly(moveTo(edge(way - _aside, next != 0 ? timedLeg() : INFINITY)));
}

void DataBulletStraight::onUpdate(float dt) {
	if (_mask) grow(dt);
	if (wave.v_integer[2] != 0 && _blinkTimer.isTime(dt)) blink();
}

// The mask begins with the part behind the shot's middle.
void DataBulletStraight::grow(float dt) {
	const Size size = _body->size();
	const float low = -size.height * _body->anchor.y, side = size.width / 2;
	if (_top >= low + size.height) return;
	_top = std::min(_top + static_cast<float>(row.speed) * dt, low + size.height);
	_mask->polygon({{-side, low}, {side, low}, {side, _top}, {-side, _top}});
}

// At the upper end the opacity is set to 255, at the lower it keeps its last value, and the step
// turns round: 240 and 20 give 255, 30 and -20 stay at 30.
void DataBulletStraight::blink() {
	const int opacity = _node->opacity + _blinkStep;
	if (opacity >= 17 && opacity < 255) {
		_node->opacity = opacity;
	} else {
		if (_blinkStep > 0) _node->opacity = 255;
		_blinkStep = -_blinkStep;
	}
}

// A blinking shot counts only while it is clearly visible, at 192 or more.
bool DataBulletStraight::isOpacityImpact() const { return wave.v_integer[2] == 0 || _node->opacity > 191; }

// ---- the others

bool DataBulletStraightMissile::doAction() {
	if (!takeOff()) return false;
	const Vec2 start = _node->pos;
	const float margin = _body->size().height / 2;
	const float end = camp == CampEnemy ? RECT_GAME.y - margin : RECT_GAME.maxY() + margin;
	const auto seconds = [this](Vec2 way) { return way.length() / static_cast<float>(row.speed); };
	// takeOff() has put the shot at its start; it goes back to the gun and glides from there at a
	// third of its speed: 100 at a speed of 500 take 0.6 seconds instead of 0.2.
	_node->pos = *calcPosOwner();
	fly(act::seq({act::moveTo(3 * seconds(start - _node->pos), start),
	              act::moveTo(seconds({0, end - start.y}), {start.x, end})}));
	return true;
}

bool DataBulletStraightTarget::doAction() {
	if (!takeOff()) return false;
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	const float way = plane ? degreesOf(plane->position() - _node->pos) : up();
	_node->rotation = up() - way;
	fly(moveTo(edge(way)));
	return true;
}

bool DataBulletStraightEaseOut::begin(act::Ease ease) {
	if (!takeOff()) return false;
	fly(act::ease(ease, moveTo(along(row.angle_open_fire, wave.v_float[2])), wave.v_float[1]));
	return true;
}

void DataBulletStraightEaseOut::onActionDone() {
	// Only the first, eased leg is followed by another, and only if it ended inside the field.
	if (_leg++ > 0 || !RECT_GAME.contains(_node->pos)) return DataBullet::onActionDone();
	fly(moveTo(edge(row.angle_open_fire)));
}

bool DataBulletStraightDelay::doAction() {
	if (!takeOff()) return false;
	fly(act::seq({act::delay(wave.v_float[1]), moveTo(edge(row.angle_open_fire))}));
	return true;
}

bool DataBulletShrapnel::doAction() {
	if (!takeOff()) return false;
	fly(moveTo(along(row.angle_open_fire, static_cast<float>(wave.v_integer[1]))));
	return true;
}

void DataBulletShrapnel::onActionDone() {
	// An unknown wave gives no splinters, and the shot just ends. They take over its owner, place
	// and layer, so the base may end it only after the loop.
	const InfoBulletWave* splinters = g->_mgrBullet->findInfoBulletWaveById(wave.v_integer[2]);
	for (const int id : splinters ? splinters->bulletIds : std::vector<int>()) {
		const InfoBullet& line = *g->_mgrBullet->findInfoBulletById(id);
		if (DataBullet* splinter = g->_mgrBullet->createChildBullet(owner, line, *splinters, _node->pos)) {
			splinter->appear(*_node->parent());
		} else {
			logAt("IF_OK", "createChildBullet", 93);
		}
	}
	DataBullet::onActionDone();
}

bool DataBulletStraightSpurting::doAction() {
	if (!takeOff()) return false;
	fly(moveTo(edge(row.angle_open_fire)));
	return true;
}

bool DataBulletSuckblood::doAction() {
	if (!DataBulletStraightSpurting::doAction()) return false;
	// Set after the take-off, to have the last word: straight up, 90, gives 0, and to the right,
	// 0, gives 90.
	_node->rotation = 90 - row.angle_open_fire;
	return true;
}
