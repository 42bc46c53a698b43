/*
 * Builds and drives the shots that are beams: getNode() makes the picture, doAction() starts it,
 * and the zone that hurts is worked out apart from the picture, in onUpdate() or calcImpactZone().
 * The two beams tied to a gun ask calcPosOwner() for its place at each update, while the others
 * take off and then stay, follow their tower or fly. Where an animation sets the length of a
 * beam's life, its movement events lead to onActionDone().
 */
#include "weapons/bullets/LaserBullets.h"

#include <algorithm>
#include <cmath>

#include "app/Global.h"
#include "app/utils/ContourUtils.h"
#include "content/MgrLook.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "fight/plane/createSkeleton.h"
#include "player/MgrItem.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

// Added to the gun's place, so a held back beam keeps its node and is back at the first update
// after mayFire() turns true.
constexpr Vec2 offStage{-999, 0};  // where beams wait while their gun may not fire

// State 1 at zero holds back the beams of both sides. The plane's buffer counts only for owners in
// the player's camp, and without a plane it holds back nothing.
bool mayFire(const DataBullet& beam) {
	const DataPlane* plane = beam.owner.camp == CampPlayer ? g->_mgrPlane->getDataPlane() : nullptr;
	return g->_mgrBattle->getSpecialState(1) != 0 && !(plane && plane->getBufferByStateType(BuffStopFire));
}

bool isSuper() {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	return plane && plane->isSuper();
}

// The middle part of a picture, which is where it hurts.
Rect heartOf(const Node& picture) {
	// Each side gives up half of the difference: if a box 100 wide were cut to 60, its left edge
	// would move in by 20.
	const Rect box = picture.box();
	const Size size = getRatioSize({box.width, box.height});
	return {box.x + (box.width - size.width) / 2, box.y + (box.height - size.height) / 2, size.width, size.height};
}

}  // namespace

// ---- the gun's laser

Node* DataBulletLaser::getNode() {
	// A second call returns the node made by the first. The base makes the plain picture, which
	// moves into the mask, and from then on the mask is the shot's node.
	if (_node || !DataBullet::getNode()) return _node;
	_mask = make<Clip>();
	_mask->add(_body);
	_side = _body->size().width / 2;
	if (const Node* glow = addPart(createEffectSkeleton(wave.look->id_effect_hit))) _above = glow->box().maxY();
	_muzzle = addPart(createSkeleton(wave.look->id_animation_fire));
	return _node = _mask;
}

// Keeps _side at half the width of the widest part, since the mask would otherwise cut off a glow
// that is broader than the beam.
Node* DataBulletLaser::addPart(Skeleton* part) {
	if (!part) return nullptr;
	part->play(STR_STAND, -1, 1);
	_mask->add(part, 1);
	_side = std::max(_side, part->size().width / 2);
	return part;
}

// Without a gun MgrBullet::add() drops the shot. The update with no time sets place, mask and zone
// at once, because add() asks for the impact zone right after this.
bool DataBulletLaser::doAction() {
	if (!calcPosOwner()) return false;
	onUpdate(0);
	return true;
}

// Better guns have wider lasers, and wider ones still in super mode.
float DataBulletLaser::width() const {
	// Rows go by the gun's quality: up to 0, 1, 2 to 5, and 6 or more; the second column is super
	// mode. Quality 4 in super mode gives 90, an unknown gun in normal mode 30.
	constexpr float widths[][2] = {{30, 80}, {34, 86}, {42, 90}, {50, 96}};
	const InfoItem* gun = g->_mgrItem->queryItemTypeById(owner.rowId);
	const int quality = gun ? gun->quality : 0;
	return widths[quality < 2 ? std::max(quality, 0) : quality < 6 ? 2 : 3][isSuper()];
}

// The height at which the beam ends. The negative half width makes touching enough for a shot:
// with a width of 30 its box must begin at x + 15 or before and end at x - 15 or after. The lower
// middle wins between enemy and shot, and the end never lies below the gun.
float DataBulletLaser::endAbove(Vec2 from) const {
	const DataEnemy* enemy = g->_mgrEnemy->calcNearestEnemyInVerticalDirection(from, true, -width() / 2);
	const DataBullet* shot = g->_mgrBullet->calcNearestEnemyBulletInVerticalDirectionByLaser(from, true, -width() / 2);
	const IhasImpactZone* first = enemy;
	if (shot && (!enemy || shot->world.middle().y < enemy->world.middle().y)) first = shot;
	if (first) return std::max(first->world.y, from.y);
	return camp == CampPreview ? _above - 30 : RECT_GAME.maxY() + _above;
}

// The node sits at the beam's end, so the gun is at low, seen from there: a gun at -300 and an end
// at 200 give low = -500, where the mask begins and the muzzle's fire is put.
void DataBulletLaser::onUpdate(float) {
	const std::optional<Vec2> gun = calcPosOwner();
	if (!gun) return;
	const Vec2 from = *gun + row.offset + _start + (mayFire(*this) ? Vec2{} : offStage);
	const float end = endAbove(from), low = from.y - end;
	_node->pos = {from.x, end};
	_mask->polygon({{-_side, low}, {_side, low}, {_side, _above}, {-_side, _above}});
	if (_muzzle) _muzzle->pos = {0, low};
	local = {-width() / 2, -5, width(), 10};  // it hurts where it ends
}

// ---- the gun's beam through everybody

bool DataBullePenetrateLaser::doAction() {
	// The beam ends only through its animation's events, so a body that is no skeleton is refused.
	// Super mode is asked for anew at each end of a loop: the beam stops at the first one outside
	// it.
	auto* beam = dynamic_cast<Skeleton*>(_body.get());
	if (!beam || !takeOff()) return false;
	beam->onMovement([this](Skeleton*, int kind, const std::string&) {
		if (kind == Skeleton::complete || (kind == Skeleton::loopComplete && !isSuper())) onActionDone();
	});
	return true;
}

void DataBullePenetrateLaser::onUpdate(float) {
	if (const std::optional<Vec2> gun = calcPosOwner())
		_node->pos = *gun + row.offset + _start + (mayFire(*this) ? Vec2{} : offStage);
}

void DataBullePenetrateLaser::calcImpactZone() {
	if (!_node) return;
	local = heartOf(*_body);
	IhasImpactZone::calcImpactZone();
	outline = Polygon(world.corners());
}

// ---- gathering first

bool DataBulletAccumulateLaser::doAction() {
	auto* light = dynamic_cast<Skeleton*>(_body.get());
	if (!light || !takeOff()) return false;
	_node->rotation = 0;
	light->play(STR_STAND, -1, 0);
	light->onMovement([this](Skeleton* light, int kind, const std::string& movement) {
		if (kind != Skeleton::complete) return;
		if (movement == STR_ATTACK) {
			log("DataBulletAccumulateLaser::onAnimationEvent() begin");
			onActionDone();
			log("DataBulletAccumulateLaser::onAnimationEvent() end");
			return;
		}
		// Set as the gathering ends, before the strike is played, so that calcImpactZone() opens
		// the zone with it. The end of that second movement ends the shot.
		_strikes = true;
		light->play(STR_ATTACK, -1, 0);
	});
	return true;
}

// The zone hangs down from the node. Until the strike it has no width and its outline is empty.
void DataBulletAccumulateLaser::calcImpactZone() {
	if (!_node) return;
	const float width = _strikes ? wave.v_float[1] : 0;
	local = {-width / 2, -LENGTH_GAME_DIAGONAL, width, LENGTH_GAME_DIAGONAL};
	IhasImpactZone::calcImpactZone();
	outline = _strikes ? Polygon(world.corners()) : Polygon();
}

// ---- a piece of light

Node* DataBulletEnemyLaser::getNode() {
	if (_node || !DataBullet::getNode()) return _node;
	_mask = make<Clip>();
	_mask->add(_body);
	// Head, body and tail are stacked upwards. With a head from -20 to 20, a body 200 high and a
	// tail 40 high, the body starts at 20, the tail at 220, and the whole is 280 high from _low =
	// -20.
	const Rect body = _body->box();
	_size = {body.width, 0};
	const Node* head = addPart(wave.v_integer[1], 0);
	_low = head ? head->box().y : 0;
	const float bodyLow = head ? head->box().maxY() : 0;
	_body->pos = {0, bodyLow - body.y};
	const Node* tail = addPart(wave.v_integer[2], bodyLow + body.height);
	_size.height = bodyLow + body.height + (tail ? tail->size().height : 0) - _low;
	_node = _mask;
	onUpdate(0);
	return _node;
}

Node* DataBulletEnemyLaser::addPart(int animation, float low) {
	Skeleton* part = createSkeleton(animation);
	if (!part) return nullptr;
	part->play(STR_STAND, -1, 1);
	part->pos = {0, low};
	_mask->add(part, 1);
	_size.width = std::max(_size.width, part->size().width);
	return part;
}

// To the other edge. The enemies' ones cross over to the other side on the way.
bool DataBulletEnemyLaser::doAction() {
	if (!takeOff()) return false;
	_node->rotation = 0;
	// Far enough for the whole piece to be outside. For the enemies x changes its sign: from 120
	// it flies to -120.
	const float far = RECT_GAME.maxY() + _size.height;
	const Vec2 to = camp == CampEnemy ? Vec2{-_node->pos.x, -far} : Vec2{_node->pos.x, far};
	fly(moveTo(to));
	return true;
}

void DataBulletEnemyLaser::onUpdate(float dt) {
	// The mask opens upwards by the shot's speed until the tail shows: at a speed of 400, 0.1
	// seconds add 40. The zone grows along, but starts at 0 instead of _low and is at least 1
	// high.
	_top = std::min(_top + static_cast<float>(row.speed) * dt, _low + _size.height);
	const float side = _size.width / 2;
	_mask->polygon({{-side, _low}, {side, _low}, {side, _top}, {-side, _top}});
	const float width = getRatioSize({_size.width, _size.height}).width;
	local = {-width / 2, 0, width, std::max(_top, 1.0f)};
}

// ---- the beam of a tower

bool DataBulletTowerLaser::doAction() {
	auto* beam = dynamic_cast<Skeleton*>(_body.get());
	if (!beam || !takeOff()) return false;
	const DataEnemy* tower = g->_mgrEnemy->findDataEnemy(owner.id);
	_node->rotation = tower && tower->world.middle().x < 0 ? 0 : 180;
	beam->play("Begin", -1, 0);
	beam->onMovement(
	    [this](Skeleton* beam, int kind, const std::string& movement) { onAnimationEvent(*beam, kind, movement); });
	// The time runs from the start, "Begin" included. When it is over the beam still finishes its
	// loop, then plays "End", and only the end of that ends the shot.
	_node->run(act::seq({act::delay(static_cast<float>(wave.v_integer[1])), act::call([this] { _fires = false; })}));
	return true;
}

void DataBulletTowerLaser::onAnimationEvent(Skeleton& beam, int kind, const std::string& movement) {
	if (kind == Skeleton::loopComplete && !_fires) beam.play("End", -1, 0);
	if (kind != Skeleton::complete) return;
	if (movement == "Begin") beam.play(STR_STAND, -1, 1);
	if (movement == "End") onActionDone();
}

// Lays a strip to the right of the node and turns its outline about the node, so that a tower on
// the right gets one to the left. A dead or vanished tower leaves the beam at its last height.
void DataBulletTowerLaser::calcImpactZone() {
	constexpr float thick = 100;
	if (!_node) return;
	const DataEnemy* tower = g->_mgrEnemy->findDataEnemy(owner.id);
	if (tower && tower->hp > 0) _node->pos.y = tower->world.middle().y;
	world = {_node->pos.x, _node->pos.y - thick / 2, SIZE_FRAME.width, thick};
	outline = Polygon::turned(world, _node->rotation, _node->pos);
}
