/*
 * Holds what the kinds of bullet share: creation, picture, start, geometry of the flight and the
 * effects of a hit. create() picks the class, getNode() borrows a body from the pool, takeOff()
 * places it, and fly() runs one leg after which onActionDone() decides what follows. getNode() has
 * to succeed before anything that moves the shot, because those methods use the node unchecked.
 * leave() gives the body back and marks the shot as released, but does not delete it.
 */
#include "weapons/bullets/DataBullet.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>

#include "app/Global.h"
#include "app/utils/RectEx.h"
#include "app/utils/logAt.h"
#include "content/MgrAnimation.h"
#include "content/MgrLook.h"
#include "content/MgrSound.h"
#include "fight/DamageFormulas.h"
#include "fight/MgrEffect.h"
#include "fight/NodePool.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "weapons/bullets/HomingBullets.h"
#include "weapons/bullets/LaserBullets.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/bullets/SpecialBullets.h"
#include "weapons/bullets/StraightBullets.h"
#include "weapons/skills/MgrSkill.h"
#include "weapons/status/MgrBuffer.h"

namespace {

template <class Kind>
std::unique_ptr<DataBullet> make(const Shot& shot) {
	return std::make_unique<Kind>(shot);
}

// Gives a vector of length 1, counted counter-clockwise from the right: 0 is (1, 0), 90 is (0, 1).
// Callers multiply it by a distance in points.
Vec2 wayOf(float degrees) {
	const float angle = degrees * std::numbers::pi_v<float> / 180;
	return {std::cos(angle), std::sin(angle)};
}

}  // namespace

// The wave's type alone decides the class. A new type needs its case here, or its shots come out
// as null.
std::unique_ptr<DataBullet> DataBullet::create(const Shot& shot) {
	switch (shot.wave.id_bullet_type) {
		case StraightBullet: return make<DataBulletStraight>(shot);
		case TrackBullet: return make<DataBulletTrack>(shot);
		case MissileBullet: return make<DataBulletStraightMissile>(shot);
		case PenetrateBullet: return make<DataBullePenetrate>(shot);
		case TargetBullet: return make<DataBulletStraightTarget>(shot);
		case BoomerangBullet: return make<DataBulleBoomerang>(shot);
		case LaserBullet: return make<DataBulletLaser>(shot);
		case EaseOutBullet: return make<DataBulletStraightEaseOut>(shot);
		case EaseInBullet: return make<DataBulletStraightEaseIn>(shot);
		case DelayBullet: return make<DataBulletStraightDelay>(shot);
		case JumpBullet: return make<DataBulletJumpTo>(shot);
		case DelayTargetBullet: return make<DataBulletDelaytStraightTarget>(shot);
		case SwingBullet: return make<DataBulletSwing>(shot);
		case EnemyLaserBullet: return make<DataBulletEnemyLaser>(shot);
		case ShrapnelBullet: return make<DataBulletShrapnel>(shot);
		case SpiralBullet: return make<DataBulletSpiral>(shot);
		case AccumulateLaserBullet: return make<DataBulletAccumulateLaser>(shot);
		case PenetrateLaserBullet: return make<DataBullePenetrateLaser>(shot);
		case ElectronicBullet: return make<DataBulletElectronic>(shot);
		case TowerLaserBullet: return make<DataBulletTowerLaser>(shot);
		case EnemyTrackBullet: return make<DataBulletEnemyTrack>(shot);
		case SpurtingBullet: return make<DataBulletStraightSpurting>(shot);
		case SuckbloodBullet: return make<DataBulletSuckblood>(shot);
		case NoBullet: break;
	}
	return nullptr;
}

// A friend's shot takes the player's camp for its impact zone, while the owner keeps CampFriend.
// So test isFriendPlaneBullet() and not camp to tell the two apart.
DataBullet::DataBullet(const Shot& shot)
    : IhasImpactZone(shot.shooter.camp == CampFriend ? CampPlayer : shot.shooter.camp),
      IhasOwner(shot.shooter),
      row(shot.row),
      wave(shot.wave),
      _start(shot.start),
      _birthplace(shot.birthplace) {}

bool DataBullet::isKind(std::initializer_list<TypeBullet> kinds) const {
	return std::ranges::find(kinds, wave.id_bullet_type) != kinds.end();
}

bool DataBullet::isBlocking() const {
	return isKind({StraightBullet}) && (wave.v_integer[3] == 1 || wave.v_integer[3] == 2);
}

// ---- on the stage

Node* DataBullet::getNode() {
	// The first successful call builds the node and later ones return it. Once released, nothing
	// more is borrowed, since leave() has already done its work and the body would not go back.
	if (_node || released) return _node;
	const int look = wave.look ? wave.look->id_animation : 0;
	const std::string& name = g->_mgrAnimation->findById(look);
	if (name.empty()) {
		tellMissingLook();
		return nullptr;
	}
	constexpr int together = 10;
	const bool sprite = wave.create_type == 1;
	// Kept as a member because leave() must hand the body back to the pool under the same name.
	_resource = sprite ? name + ".png" : name;
	_body = g->_nodePool->getObject(sprite ? PooledSprite : PooledSkeleton, _resource, together);
	if (!_body) {
		logAt("IF_NOT", "createNode", 511);
		return nullptr;
	}
	if (auto* skeleton = dynamic_cast<Skeleton*>(_body.get())) skeleton->play("Stand");
	_node = _body;
	getRealImpactZone();

	const ArmatureDatas* armature = g->_mgrAnimation->findArmatureById(look);
	// Homing missiles and shots in a preview go without a trail.
	if (wave.id_bullet_type != TrackBullet && camp != CampPreview && !armature->lizi.empty())
		if (Particles* trail = Particles::file("Paticle/" + armature->lizi)) {
			trail->removeWhenDone = true;
			// Without gravity the particles are not pulled to one side as they trail the shot.
			trail->gravity = {};
			_secondNode = trail;
		}
	return _node;
}

// Logs know beams and fields by a line number alone.
void DataBullet::tellMissingLook() const {
	static const std::map<TypeBullet, int> lines = {{LaserBullet, 46},           {EnemyLaserBullet, 59},
	                                                {AccumulateLaserBullet, 43}, {PenetrateLaserBullet, 81},
	                                                {ElectronicBullet, 35},      {TowerLaserBullet, 44}};
	if (const auto line = lines.find(wave.id_bullet_type); line != lines.end())
		return logAt("IF_NOT", "getNode", line->second);
	log("DataBullet: id=%u, idWave=%u, typeBullet=%u, idAnimation=%u", row.id, row.id_wave, wave.id_bullet_type,
	    wave.look ? wave.look->id_animation : 0);
}

void DataBullet::appear(Node& layer) {
	layer.add(_secondNode);
	layer.add(_node);
	if (isFriendPlaneBullet()) _node->opacity = 127;  // as faint as the plane that fires it
}

// Sets the flag first, so that even a shot without a node is out of play. It returns _body rather
// than _node, as the two differ when a mask lies around the body. Clearing both keeps a second
// call from returning the body twice.
void DataBullet::leave() {
	released = true;
	if (_secondNode) _secondNode->removeFromParent();
	if (!_node) return;
	g->_nodePool->returnObject(_resource, _body);
	_node->removeFromParent();
	_node = _body = nullptr;
}

// The base works out the upright rectangle first, and the outline is that rectangle turned with
// the node. The trail is a node of its own and has to be moved along here.
void DataBullet::calcImpactZone() {
	if (!_node) return;
	IhasImpactZone::calcImpactZone();
	outline = Polygon::turned(world, _node->rotation, _node->pos);
	if (_secondNode) _secondNode->pos = _node->pos;
}

// ---- the flight

std::optional<Vec2> DataBullet::calcPosOwner() const {
	// A given birthplace wins over the shooter, so such a shot starts even if its shooter is gone.
	if (_birthplace) return _birthplace;
	if (camp == CampEnemy) {
		const DataEnemy* enemy = g->_mgrEnemy->findDataEnemy(owner.id);
		return enemy ? std::optional(enemy->world.middle()) : std::nullopt;
	}
	const DataPlane* plane = isFriendPlaneBullet() ? g->_mgrPlane->getFriendDataPlane() : g->_mgrPlane->getDataPlane();
	// A preview may have no plane at all and then fires from the origin; elsewhere a missing plane
	// means no shot.
	if (!plane) return camp == CampPreview ? std::optional(Vec2{}) : std::nullopt;
	Vec2 place;
	return plane->getPosById(owner.id, place) ? std::optional(place) : std::nullopt;
}

// Node rotation runs clockwise and firing angles counter-clockwise, hence the subtraction. A
// player's shot at 90 degrees gets rotation 0, one at 60 gets 30; an enemy's at -90 gets 0.
// heading() turns this round again.
bool DataBullet::takeOff() {
	const std::optional<Vec2> shooter = calcPosOwner();
	if (!shooter) return false;
	_node->pos = *shooter + row.offset + _start;
	_node->rotation = up() - row.angle_open_fire;
	return true;
}

Vec2 DataBullet::along(float degrees, float length) const { return _node->pos + wayOf(degrees) * length; }

// It leaves the field when nothing of its picture can be seen any more.
Vec2 DataBullet::edge(float degrees, float length) const {
	const Vec2 from = _node->pos, way = wayOf(degrees);
	const Size size = _body->size();
	// Distance to the border in one direction. As the way has length 1, the quotient is in points:
	// from x 600 straight right to a limit of 660 it is 60. A step of 0 does not reach that
	// border, so it must not win the minimum below.
	const auto until = [](float at, float step, float low, float high) {
		return step == 0 ? INFINITY : ((step > 0 ? high : low) - at) / step;
	};
	const Rect& field = RECT_GAME;
	const float across = until(from.x, way.x, field.x - size.width, field.maxX() + size.width);
	const float upward = until(from.y, way.y, field.y - size.height, field.maxY() + size.height);
	// The nearest of the three limits counts. The 0 keeps a shot that is already outside from
	// being sent backwards.
	return from + way * std::max(0.0f, std::min({length, across, upward}));
}

float DataBullet::wayTo(Vec2 point) const {
	const Vec2 way = point - _node->pos;
	return std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
}

// Uses the same limits as edge(), half a point tighter, so that a shot which stopped there counts
// as gone despite rounding.
bool DataBullet::hasLeftField(Vec2 at) const {
	constexpr float rounding = 0.5f;
	const Size size = _body->size();
	const Vec2 way = at - RECT_GAME.middle();
	return std::abs(way.x) > RECT_GAME.width / 2 + size.width - rounding ||
	       std::abs(way.y) > RECT_GAME.height / 2 + size.height - rounding;
}

// The action wants a duration, so distance is divided by speed: 300 points at speed 600 take half
// a second. Legs of different length thus run equally fast.
Act* DataBullet::moveTo(Vec2 point) const {
	return act::moveTo((point - _node->pos).length() / static_cast<float>(row.speed), point);
}

// The callback holds a bare pointer to this shot, so the shot must outlive the action on its node.
// The call is virtual, which lets a kind start its next leg from there.
void DataBullet::fly(Act* way) {
	_node->run(act::seq({way, act::call([this] { onActionDone(); })}));
}

// The plain shot has a single leg and ends here. Kinds with more legs override this and call it
// when they are done.
void DataBullet::onActionDone() { g->_mgrBullet->releaseBullet(this, false); }

// ---- hits

Vec2 DataBullet::getImpactPos(const IhasImpactZone& target) const {
	// Follows the line between the two middles and takes the first edge of the outline that it
	// crosses, in the order of the corners. The modulo closes the shape: with 4 corners, corner 3
	// is joined to corner 0. The point starts as the shot's own middle, for the case that no edge
	// is crossed.
	const Vec2 from = world.middle(), to = target.world.middle();
	const auto& corners = target.outline.corners;
	Vec2 point = from;
	for (std::size_t i = 0; i < corners.size(); ++i)
		if (crosses(point, from, to, corners[i], corners[(i + 1) % corners.size()])) break;
	return point;
}

void DataBullet::showHit(const IhasImpactZone& target) const {
	g->_mgrEffect->createEffect(wave.look->id_effect_hit, getImpactPos(target));
	g->_mgrSound->playEffect(wave.look->id_sound_hit);
}

// A plane whose delay time is not 0 shows no new hit effect, but it is still marked as hit and
// gets its status effects.
bool DataBullet::onHit(IhasImpactZone* target, float) {
	auto* plane = dynamic_cast<DataPlane*>(target);
	if (!plane || !plane->getOnDealyHitEffectTime()) showHit(*target);
	if (plane) {
		plane->setBulletOnHit();
		bringBuffs(*plane);
	}
	if (auto* enemy = dynamic_cast<DataEnemy*>(target)) bringBuffs(*enemy);
	return true;
}

namespace {

// How status effects name who is meant.
enum { OurSide = 1, TheirSide = 2 };
// Sides are seen from the player and do not change with who fires: the plane is on OurSide in both
// overloads below, enemies and their shots on TheirSide.
enum { AnEnemy = 1, ThePlane = 2, AShot = 3 };

}  // namespace

// Nothing is brought while the plane's electromagnetic state is on, nor by a wave without an
// effect. The damage goes along with the source, and the target's is 0.
void DataBullet::bringBuffs(const DataPlane& plane) {
	if (wave.buff <= 0 || plane.isElectromagneticOn()) return;
	const int damage = g->_damageFormulas->getDamage(*this, *owner.row, false, 0);
	g->_mgrBuffer->createBuffer(wave.buff, {TheirSide, AShot, owner.id, damage}, {OurSide, ThePlane, plane.id, 0});
}

void DataBullet::bringBuffs(const DataEnemy& enemy) {
	const BufferTargetInfo target{TheirSide, AnEnemy, enemy.id, 0};
	// The damage is worked out anew for each effect. The wave's own effect names the owner as its
	// source, the skills below name the plane.
	const auto source = [&](int id) {
		return BufferTargetInfo{OurSide, AShot, id, g->_damageFormulas->getDamage(*this, enemy.row, false, enemy.id)};
	};
	if (wave.buff > 0) g->_mgrBuffer->createBuffer(wave.buff, source(owner.id), target);

	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	// The wave's effect does not depend on the plane and has been brought by now; the skills are
	// read from it and end here without one.
	if (!plane) return;
	// A skill number of 0 or less, or one without a row, brings nothing.
	const auto bringSkill = [&](int skill) {
		const InfoSkill* row = skill > 0 ? g->_mgrSkill->getInfoSkill(skill) : nullptr;
		if (row) g->_mgrBuffer->createBuffer(row, source(plane->id), target);
	};
	// These add up: a shot from a wing can bring the skill for all bullets and the one for wings.
	bringSkill(plane->getIsAllBulletBuff());
	if (plane->isPlaneWeapon1stID(owner.id)) bringSkill(plane->getIsMainBulletBuff());
	if (plane->isPlaneWing1ID(owner.id) || plane->isPlaneWing2ID(owner.id)) bringSkill(plane->getIsWingBulletBuff());
	if (plane->isPlaneWeapon2ndID(owner.id)) bringSkill(plane->getIs2ndBulletBuff());
}
