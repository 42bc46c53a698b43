/*
 * Settles one frame's collisions in stages whose order matters: impact zones are brought up to
 * date, shots stop shots, the player's surviving shots meet enemies, and last the enemies'
 * surviving shots meet the plane. Both lists of shots are taken once and shared by the stages. A
 * shot that is used up stays in its list, and later steps pass over it by its released flag. Since
 * a hit can set off skills, deaths and a change of plane, that flag and the plane are looked at
 * again between hits.
 */
#include "weapons/bullets/contacts.h"

#include <algorithm>
#include <cmath>

#include "app/Global.h"
#include "app/utils/getRand.h"
#include "app/utils/logAt.h"
#include "content/MgrConst.h"
#include "fight/DamageFormulas.h"
#include "fight/MgrEffect.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "player/MgrItem.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/skills/AnimatedSkills.h"
#include "weapons/skills/MgrSkill.h"

namespace {

using Bullets = std::vector<DataBullet*>;  // newest first

// Returns a vector of its own, so reversing it doesn't disturb the order the manager keeps.
Bullets newestFirst(bool hostile) {
	Bullets all = g->_mgrBullet->getLiveBullets(hostile);
	std::ranges::reverse(all);
	return all;
}

void release(DataBullet& bullet) { g->_mgrBullet->releaseBullet(&bullet, true); }

// The released flags come first, so a shot that was settled earlier in the frame can't meet
// another one.
bool touch(const DataBullet& a, const DataBullet& b) { return !a.released && !b.released && a.isImpact(b.outline); }

// ---- shot against shot

bool isWall(const DataBullet& bullet) { return bullet.isBlocking() && bullet.wave.v_integer[3] == 1; }

// What an enemy's shot does that stops others. It deals with one of them in a frame.
void stopShots(DataBullet& hostile, const Bullets& friendly) {
	for (DataBullet* shot : friendly) {
		if (!touch(hostile, *shot)) continue;
		// An ordinary blocking shot is used up by the first shot it touches, and that one flies
		// on.
		if (!isWall(hostile)) return release(hostile);
		// These lasers neither stop the wall nor count as its one encounter, so the search goes
		// on. A penetrating laser does count: the wall then stops nothing in this frame.
		if (shot->isKind({LaserBullet, TowerLaserBullet})) continue;
		if (shot->isKind({PenetrateLaserBullet})) return;
		// When two walls meet, the enemy's gives way. Otherwise the wall stays and the player's
		// shot ends.
		return release(isWall(*shot) ? hostile : *shot);
	}
}

// The same for the player's ones.
void stopHostileShots(DataBullet& shot, const Bullets& hostile) {
	for (DataBullet* other : hostile) {
		if (!touch(shot, *other)) continue;
		if (isWall(*other)) release(shot);
		return release(*other);
	}
}

// ---- what a hit does besides

bool leavesFire(const DataBullet& shot) { return shot.isKind({StraightBullet}) && shot.wave.v_integer[6] == 1; }
bool isDragon(const DataBullet& shot) { return shot.isKind({StraightBullet}) && shot.wave.v_integer[6] == 2; }

void doTriggerDotAreaCircle(const SkillOwnerData& owner, Vec2 point, float damage) {
	constexpr int ID_SKILL_DOTAREACIRCLE = 10000090;
	DataSkill* skill = g->_mgrSkill->createSkill(g->_mgrSkill->getInfoSkill(ID_SKILL_DOTAREACIRCLE), owner);
	auto* circle = dynamic_cast<DataSkillDotAreaCircle*>(skill);
	if (!circle) return;
	// Place and damage must be set before the start, because this kind acts at once and puts its
	// circle at aniPos.
	circle->aniPos = point;
	circle->damageNum = damage;
	circle->execute(DataSkill::Start);
}

// The enemy that was hit directly isn't left out: if it still lives and lies in the circle, it
// takes the splash on top.
void hurtAround(const InfoEffectExParamSpurting& splash) {
	for (DataEnemy* enemy : g->_mgrEnemy->getLiveEnemies())
		if (!enemy->released && !enemy->isRandomMissle() && enemy->hp > 0 &&
		    enemy->isImpactCircle(splash.point, splash.radius))
			enemy->doHurt(static_cast<int>(splash.damage), 0);
}

void doAddDamagetBySpurting(const InfoBulletWave& wave, Vec2 point, float damage) {
	// The share is in thousandths: v_float[1] of 300 turns a hit of 200 into a splash of 60.
	const InfoEffectExParamSpurting splash{wave.v_float[1] * damage / 1000, point,
	                                       static_cast<float>(wave.v_integer[1])};
	// Captures nothing, as it may run when the shot is long gone. If there is no effect to call
	// it, the splash hurts at once.
	const auto hurt = [](int, const InfoEffectExParamSpurting& splash) { hurtAround(splash); };
	if (!g->_mgrEffect->createEffectByParam(wave.v_integer[2], point, splash, hurt)) hurtAround(splash);
}

// ---- the damage of the player's shots

// Twice as much from close by, half as much from afar.
float dragonFactor(float distance) {
	// A distance of 300 is neutral. Each full 10 nearer adds 5 percent, each full 10 farther takes
	// 1 away: 250 gives 125 percent, 500 gives 80. The limits of 200 and 50 percent are reached at
	// 100 and 800.
	const float beyond = distance - 300;
	const int tens = static_cast<int>(std::abs(beyond)) / 10;
	const int percent = beyond > 0 ? 100 - tens : 100 + 5 * tens;
	return static_cast<float>(std::clamp(percent, 50, 200)) / 100;
}

// It grows with the number of enemy shots around the plane.
float nukeShieldFactor(const DataPlane& plane) {
	const int id = plane.getIdSkillNukeShield();
	if (id < 1) return 1;
	const InfoItemSkill* skill = g->_mgrItem->queryItemSkillById(id);
	if (!skill) {
		logAt("IF_NOT", "doAddDamageByNukeShield", 1423);
		return 1;
	}
	// addup is in thousandths for each shot: with 50 and four shots in the radius, the factor is
	// 1.2.
	return 1 +
	       static_cast<float>(g->_mgrBullet->getEnemyBulletNumByDistanceToPlane(skill->radius)) * skill->addup / 1000;
}

float damageOf(DataBullet& shot, const DataEnemy& enemy, const DataPlane& plane) {
	auto damage = static_cast<float>(g->_damageFormulas->getDamage(shot, enemy.row, true, enemy.id));
	if (isDragon(shot)) damage *= dragonFactor((plane.position() - enemy.world.middle()).length());
	return damage * nukeShieldFactor(plane);
}

// ---- the player's shots against enemies

// Others fly on as if it weren't there.
bool canHit(const DataBullet& shot, const DataEnemy& enemy) {
	// Stealth is decided first and alone: such an enemy can be hit just by a dragon shot, and just
	// while it is marked near.
	if (enemy.is(EnemyStealth)) return isDragon(shot) && enemy.isMarkedNear();
	return !enemy.isRandomMissle() && !enemy.is(EnemyFire);
}

void hitEnemy(DataBullet& shot, DataEnemy& enemy, float dt) {
	if (!canHit(shot, enemy)) return;
	// A shield uses up ordinary shots without damage. A plain laser stays but does nothing, and
	// the penetrating kinds go on as if there were no shield.
	if (enemy.is(EnemyShield) && !shot.isKind({PenetrateBullet, PenetrateLaserBullet})) {
		if (shot.isKind({LaserBullet})) return;
		shot.showHit(enemy);
		return release(shot);
	}
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!plane || !shot.onHit(&enemy, dt)) return;

	// A hit may count without hurting yet. The shot is still slowed or used up below.
	if (shot.mayHurt(dt)) {
		// Point and damage are worked out before doHurt, which may end the enemy they depend on.
		const Vec2 point = shot.getImpactPos(enemy);
		const float damage = damageOf(shot, enemy, *plane);
		const SkillOwnerData owner{plane->id, CampPlayer};
		enemy.doHurt(static_cast<int>(damage), owner.id);
		g->_mgrPlane->settotalHitEnemyValue(g->_mgrPlane->gettotalHitEnemyValue() + damage);
		// Asks for the plane again, since the hit may have exchanged it. The healing is in
		// thousandths of the damage: 50 of a hit of 400 gives 20 hit points.
		DataPlane* healed = shot.isKind({SuckbloodBullet}) ? g->_mgrPlane->getDataPlane() : nullptr;
		if (healed) healed->addHp(static_cast<int>(damage * static_cast<float>(shot.wave.v_integer[1]) / 1000), false);
		if (shot.isKind({SpurtingBullet})) doAddDamagetBySpurting(shot.wave, point, damage);
		if (leavesFire(shot)) doTriggerDotAreaCircle(owner, point, damage);
	}
	if (shot.released) return;
	shot.doChangeMoveSpeed(true);
	if (!shot.isKind({PenetrateBullet, LaserBullet, PenetrateLaserBullet})) release(shot);
}

void hitEnemies(DataBullet& shot, float dt) {
	// Set before the tests below, so it holds even while the dragon shot touches nothing.
	if (isDragon(shot)) g->_mgrBullet->setIsCurDragon(true);
	if (!shot.isImpact(RECT_GAME)) return;
	DataEnemy* first = g->_mgrEnemy->doImpact(shot.outline);
	if (!first) return shot.doChangeMoveSpeed(false);
	// One enemy is enough for a shot that stops there. For the penetrating kinds it merely shows
	// that a walk through all of them is worth it.
	if (!shot.isKind({PenetrateBullet, PenetrateLaserBullet})) return hitEnemy(shot, *first, dt);
	for (DataEnemy* enemy : g->_mgrEnemy->getLiveEnemies())
		if (!shot.released && !enemy->released && !enemy->revives && enemy->isImpact(shot.outline))
			hitEnemy(shot, *enemy, dt);
}

// ---- the enemies' shots against the plane

void doNearPlanePlayEffect(DataBullet& shot, const DataPlane& plane) {
	constexpr int spark = 3038, energy = 1227;
	constexpr float near = 50;
	// The grazed flag allows one spark and one roll for energy per shot, however long it stays
	// near.
	if (shot.grazed || (shot.getNode()->pos - plane.position()).length() > near) return;
	shot.grazed = true;
	g->_mgrEffect->createEffect(spark, shot.getNode()->pos);
	if (getRangRandom(0, 1000) + 1 < static_cast<int>(g->_mgrConst->real(energy, 0)))
		g->_mgrPlane->setPowerEnergy(0, g->_mgrConst->integer(energy, 0));
}

void hitPlane(DataBullet& shot, DataPlane& plane, float dt) {
	doNearPlanePlayEffect(shot, plane);
	// Grazing has been counted by now, so a shot that is too faint to hurt can still bring energy.
	if (!shot.isOpacityImpact()) return;

	// Piercing shots ignore the special shield. Lasting ones, which include them, aren't used up
	// by wing or plane.
	const bool piercing = shot.isKind({PenetrateBullet, AccumulateLaserBullet, TowerLaserBullet});
	const bool lasting = piercing || shot.isKind({ElectronicBullet});
	if (plane.isImpactWing(shot.outline, shot) && !plane.isSalamanderWing() && !lasting) return release(shot);
	if (!piercing && plane.isSpecialShielding() && plane.isImpactSpeicalShield(shot.outline)) {
		plane.doSpecialShielding(1);
		return release(shot);
	}
	if (!plane.isImpact(shot.outline)) return;
	if (plane.isShieldOn()) {
		// The shield keeps the damage off, so the answer of onHit isn't needed, and the shot isn't
		// released here.
		if (!piercing) shot.onHit(&plane, dt);
		return;
	}
	if (!shot.onHit(&plane, dt)) return;
	const Vec2 point = shot.getImpactPos(plane);
	const int damage = g->_damageFormulas->getDamage(shot, *shot.owner.row, true, shot.owner.id);
	plane.doHurt(damage, shot.owner.id);
	if (leavesFire(shot)) doTriggerDotAreaCircle({shot.owner.id, CampEnemy}, point, static_cast<float>(damage));
	if (!lasting) release(shot);
}

}  // namespace

// A hit may end others: an enemy's death takes its shots along, a skill sweeps the screen, the plane is exchanged.
void doImpact(float dt) {
	g->_mgrEnemy->calcImpactZone();
	g->_mgrPlane->calcImpactZone();
	g->_mgrBullet->calcImpactZone();
	DataPlane* const plane = g->_mgrPlane->getDataPlane();
	if (!plane) return;

	// Taken once, so shots that are fired while hits are settled wait for the next frame.
	const Bullets friendly = newestFirst(false), hostile = newestFirst(true);
	for (DataBullet* shot : hostile)
		if (shot->isBlocking()) stopShots(*shot, friendly);
	for (DataBullet* shot : friendly)
		if (isWall(*shot)) stopHostileShots(*shot, hostile);
	for (DataBullet* shot : friendly)
		if (!shot->released) hitEnemies(*shot, dt);
	for (DataBullet* shot : hostile) {
		// Checked before each shot, because the one before may have killed, protected or exchanged
		// the plane. The rest of the enemies' shots then do nothing in this frame.
		if (plane->hp < 1 || plane->isProtecting() || plane != g->_mgrPlane->getDataPlane()) return;
		if (!shot->released) hitPlane(*shot, *plane, dt);
	}
}
