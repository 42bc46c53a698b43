/*
 * Plays skills through skeletons whose events call back into the skill. A shown skeleton is kept
 * in a list until it leaves the scene, and the update completes the skill once that list is empty,
 * so act returns false after showing something. Lightning makes a chain of this: the event of one
 * skeleton shows the next, until the pool of damage or the targets run out. The circle of fire
 * stands apart and is ended by a timer. Planes and enemies are looked up anew in the callbacks, as
 * they may have changed since the skeleton began.
 */
#include "weapons/skills/AnimatedSkills.h"

#include <cmath>
#include <numbers>
#include <utility>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "content/MgrAnimation.h"
#include "content/MgrSound.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "weapons/status/MgrBuffer.h"

namespace {

constexpr char LIGHTNING[] = "Battle_Sfx_Lightning_Stand";
constexpr float LENGTH_LIGHTNING = 292, LENGTH_TRAIN = 640;

}  // namespace

// ---- skeletons

AnimatedSkill::~AnimatedSkill() {
	// The handlers hold a pointer to this skill, and a skeleton may outlive it in the scene, so
	// they are taken off first.
	for (Skeleton* skeleton : _shown) {
		skeleton->onFrame({});
		skeleton->onMovement({});
	}
}

// Returns null when there is no parent or no such skeleton. Neither callback runs then, so a
// caller that depends on one must do the work itself, as strike does.
Skeleton* AnimatedSkill::show(Node* parent, const char* name, Vec2 place, Then struck, Then over) {
	Skeleton* skeleton = parent ? Skeleton::create(name) : nullptr;
	if (!skeleton) return nullptr;
	skeleton->pos = place;
	skeleton->onFrame([this, struck = std::move(struck)](const BonePose&, const std::string&, int, int) {
		if (struck) quietly(struck);
	});
	skeleton->onMovement([this, over = std::move(over)](Skeleton* ended, int kind, const std::string&) {
		if (kind == Skeleton::started) return;
		if (over) quietly(over);
		// Taking it out of the scene is what onUpdate looks for.
		ended->removeFromParent();
	});
	skeleton->playIndex(0);
	parent->add(skeleton);
	_shown.push_back(skeleton);
	return skeleton;
}

Skeleton* AnimatedSkill::showBeam(Node* parent, const char* name, float length, Vec2 from, Vec2 to, Then struck,
                                  Then over) {
	Skeleton* beam = show(parent, name, from, std::move(struck), std::move(over));
	if (!beam) return nullptr;
	const Vec2 way = to - from;
	// A way of (100, 100) gives -45 degrees. A beam 292 long that has to reach 584 is stretched to
	// twice its length.
	beam->rotation = -std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
	beam->scaleX = way.length() / length;
	return beam;
}

void AnimatedSkill::onUpdate(float) {
	// If nothing could be shown, the list is empty from the start and the skill completes at the
	// next update.
	std::erase_if(_shown, [](const Ptr<Skeleton>& skeleton) { return !skeleton->parent(); });
	if (_shown.empty()) execute(Complete);
}

// ---- lightning

bool DataSkillRepeatLightning::act() {
	DataPlane* own = plane();
	if (!own || row.target != 0) return true;
	show(own->getNode(), "Battle_Sfx_Lightning_Begin", {}, [this] {
		if (const DataPlane* own = plane()) jump(own->position() + Vec2{0, 100});
	});
	return false;
}

// The next enemy is the one nearest to the plane, though the beam starts where the last one was
// struck. Without a target no further skeleton is shown, and the skill runs out.
void DataSkillRepeatLightning::jump(Vec2 from) {
	constexpr int worthIt = 1000;  // hit points
	const DataPlane* own = plane();
	DataEnemy* target = own ? g->_mgrEnemy->calcNearestEnemy(own->position(), _lastTarget, worthIt) : nullptr;
	if (!target) return;
	_lastTarget = target->id;
	const Vec2 place = target->world.middle();
	const Skeleton* beam = showBeam(findScreen(TypeLayerBulletPlane), LIGHTNING, LENGTH_LIGHTNING, from, place,
	                                [this, id = target->id, place] { strike(id, place); });
	// Held still so that the beam ends on it. This needs a beam, because strike is what lets it
	// move again.
	if (beam) target->getNode()->pause();  // until it is struck
}

// Keeps the enemy's id and not a pointer, as the enemy may be gone when the callbacks run.
void DataSkillRepeatLightning::strike(int enemy, Vec2 place) {
	// Runs at the skeleton's event, before the damage at its end, so hp is what the enemy has
	// before this strike.
	const auto jumpOn = [this, enemy, place] {
		const DataEnemy* struck = g->_mgrEnemy->findDataEnemy(enemy);
		if (struck && _damagePool > struck->hp) jump(place);
	};
	const auto hurt = [this, enemy] {
		DataEnemy* struck = g->_mgrEnemy->findDataEnemy(enemy);
		if (!struck) return;
		struck->getNode()->resume();
		const DataPlane* own = plane();
		if (!own || _damagePool < 1) return;
		const int before = struck->hp;
		struck->doHurt(_damagePool, own->id);
		// The pool shrinks by the hit points the enemy had: 5000 against 3000 leaves 2000. Against
		// a stronger enemy it falls below zero, which ends the later strikes.
		_damagePool -= before;
	};
	// Without the skeleton nobody would call hurt, and the enemy would stay paused.
	if (!show(findScreen(TypeLayerBulletPlane), "Battle_Sfx_Lightning_End", place, jumpOn, hurt)) hurt();
}

// ---- beams at the plane

void SkillBeamAtPlane::sendBeam(const char* skeleton, float length, Then over) {
	// Without a plane no beam is shown and `over` doesn't run.
	const DataPlane* target = g->_mgrPlane->getDataPlane();
	const Vec2 from = posOrigin ? *posOrigin : place().value_or(Vec2{});
	if (target)
		showBeam(findScreen(TypeLayerBulletEnemy), skeleton, length, from, target->position(), {}, std::move(over));
}

bool DataSkillBlameAndCurse::act() {
	if (row.State_type == SkillResultCurse) {
		// The beam is just for show here; the curse itself comes with onComplete.
		sendBeam("UI_Train_Sfx_Buff", LENGTH_TRAIN, {});
		return false;
	}
	sendBeam(LIGHTNING, LENGTH_LIGHTNING, [this] {
		DataPlane* target = g->_mgrPlane->getDataPlane();
		// Type 1 is a fixed amount, type 2 thousandths of the hit points left when the beam ends:
		// 100 of 2500 gives 250.
		const double damage = row.Num_type == 1             ? row.num
		                      : row.Num_type == 2 && target ? row.num / 1000.0 * target->hp
		                                                    : 0;
		if (target) target->doHurt(static_cast<int>(damage), 0);
	});
	return false;
}

// Puts the status effects on the plane, where the base class would give them to the skill's owner.
void DataSkillBlameAndCurse::onComplete() {
	if (const DataPlane* target = g->_mgrPlane->getDataPlane())
		g->_mgrBuffer->createBuffer(&row, {}, {CampPlayer, 0, target->id, 0});
}

bool DataSkillClearReset::act() {
	sendBeam("UI_Train_Sfx_Clear", LENGTH_TRAIN, [] {
		DataPlane* target = g->_mgrPlane->getDataPlane();
		if (!target) return;
		target->doSuper(false);
		target->doBullet(BulletNormal);
		target->clearShield();
		target->clearElectromagneticShield();
		target->setKingLightNum(0);
	});
	return false;
}

// ---- the circle of fire

void DataSkillDotAreaCircle::playEffectAndSound() {
	if (row.Skills_sound > 0) g->_mgrSound->playEffect(row.Skills_sound);
	playEffectAndSoundCallBack();
}

// Its animation lasts as long as the fire, so there is none to wait for.
bool DataSkillDotAreaCircle::act() {
	Node* layer = findScreen(isPlayers() ? TypeLayerPlane : TypeLayerEnemy);
	_circle = layer ? Skeleton::create(g->_mgrAnimation->findById(row.Skills_animation)) : nullptr;
	// Still false without a picture: the fire burns unseen until its time is up.
	if (!_circle) return false;
	_circle->pos = aniPos;
	_circle->playIndex(1);
	layer->add(_circle);
	return false;
}

void DataSkillDotAreaCircle::onUpdate(float dt) {
	const bool ends = _burnsFor.isTime(dt);
	if (isPlayers()) {
		for (DataEnemy* each : g->_mgrEnemy->getLiveEnemies())
			if (!each->released && !each->isRandomMissle()) burn(*each, *each, each->id, ends);
	} else if (DataPlane* target = g->_mgrPlane->getDataPlane()) {
		burn(*target, *target, target->id, ends);
	}
	if (ends) execute(Complete);
}

// Zone and fighter are two sides of the same object. Whoever comes in is hurt once, and once more
// if still inside at the end: 80 damage makes 160 for one who stays, and 80 for one who passes
// through.
void DataSkillDotAreaCircle::burn(IhasImpactZone& zone, IhasHP& fighter, int id, bool again) {
	constexpr float radius = 150;
	if (fighter.hp < 1 || (!again && _burnt.count(id)) || !zone.isImpactCircle(aniPos, radius)) return;
	_burnt.insert(id);
	fighter.doHurt(static_cast<int>(damageNum), 0);
}

void DataSkillDotAreaCircle::onEnd() {
	if (_circle) _circle->removeFromParent();
}
