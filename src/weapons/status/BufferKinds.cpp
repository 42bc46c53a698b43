/*
 * Turns a State_type into an effect and holds what the kinds do beyond BufferItem's own work.
 * createBufferItem() picks the class, MgrBuffer fills it with data and gives it to the fighter,
 * and the hooks below then act. They keep no pointer to a fighter but look him up anew through
 * plane(), enemy() or the managers, as he may be gone between two calls. What begin() changes,
 * undo() takes back with the same number.
 */
#include "weapons/status/BufferKinds.h"

#include <algorithm>
#include <map>
#include <string>

#include "app/Global.h"
#include "content/MgrAnimation.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "player/DataPlayer.h"
#include "weapons/status/MgrBuffer.h"

namespace {

// Written straight into an enemy's hit points; for the plane it is the value that the change is
// reckoned towards.
constexpr int SURELY_DEAD = -1000;

// Gives each class the same signature, so that its address fits into the table.
template <class Kind>
std::unique_ptr<BufferItem> make() {
	return std::make_unique<Kind>();
}

}  // namespace

std::unique_ptr<BufferItem> createBufferItem(int stateType) {
	// Several State_types share a class, so they are told apart by data.State_type, not by the
	// class.
	static const std::map<int, std::unique_ptr<BufferItem> (*)()> kinds{
	    {BuffInvincible, make<BufferOnInvincible>},
	    {BuffImprison, make<BufferOnImprison>},
	    {BuffChaos, make<BufferOnChaos>},
	    {BuffStopFire, make<BufferOnStopFire>},
	    {BuffSpeed, make<BufferStatusDebuff>},
	    {BuffBulletSpeed, make<BufferOnBulletSpeed>},
	    {BuffCure, make<BufferOnAddCure>},
	    {BuffStopEnemyFire, make<BufferOnStopEnemyFire>},
	    {BuffBlood1, make<BufferReduceBlood>},
	    {BuffBlood2, make<BufferReduceBlood>},
	    {BuffBlood3, make<BufferReduceBlood>},
	    {BuffEndBlood1, make<BufferOnEndReduceBlood>},
	    {BuffEndBlood2, make<BufferOnEndReduceBlood>},
	    {BuffEndBlood3, make<BufferOnEndReduceBlood>},
	    {BuffBurst1, make<BufferOnDeadHurt>},
	    {BuffBurst2, make<BufferOnDeadHurt>},
	    {BuffLastBlow, make<BufferOnDeadHurt>},
	    {BuffHp, make<BufferOnHP>},
	    {BuffHp2, make<BufferOnHP>},
	    {BuffHurt, make<BufferOnHurt>},
	    {BuffHurt2, make<BufferOnHurt>},
	    {BuffDefence, make<BufferOnDefence>},
	    {BuffDefence2, make<BufferOnDefence>},
	    {BuffCrit, make<BufferOnCrit>},
	    {BuffCrit2, make<BufferOnCrit>},
	    {BuffToughness, make<BufferOnToughness>},
	    {BuffToughness2, make<BufferOnToughness>},
	    {BuffShieldTime, make<BufferOnAddQuantaTime>},
	    {BuffElectronicTime, make<BufferOnAddElectronicTime>},
	    {BuffSuperTime, make<BufferOnAddSuperTime>},
	    {BuffUnImprison, make<BufferUnImprison>},
	    {BuffUnChaos, make<BufferUnChaos>},
	    {BuffUnStopFire, make<BufferUnStopFire>},
	    {BuffUnSpeed, make<BufferUnSpeed>},
	    {BuffUnBlood, make<BufferUnFireBlood>},
	    {BuffUnDefence, make<BufferUnChgDefend>},
	};
	const auto kind = kinds.find(stateType);
	return kind == kinds.end() ? nullptr : kind->second();
}

// ---- their pictures

Node* BufferOnInvincible::createNode() const { return Picture::file("Icon/Icon_VipPrivilege8.png"); }

Node* BufferOnEndReduceBlood::createNode() const { return Picture::file("UI/Icon_Ash.png"); }

Node* BufferOnBulletSpeed::createNode() const {
	// Here efficiency is the id of an animation; one without a name shows nothing.
	const std::string& name = g->_mgrAnimation->findById(data.efficiency);
	return name.empty() ? nullptr : Picture::file(DIR_ANIMATION + name + ".png");
}

// ---- the enemies' shots

void BufferOnBulletSpeed::begin() { g->_mgrBuffer->slowShots(data.num); }

// freeShots() finds the entry by its value, so data.num has to stay as it was in begin().
void BufferOnBulletSpeed::undo() { g->_mgrBuffer->freeShots(data.num); }

// ---- a burst

void BufferOnDeadHurt::runOut() {
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!plane) return;
	// The edge counts: with a scope of 200, an enemy exactly 200 away is near.
	const auto near = [&](const DataEnemy& enemy) {
		return (enemy.world.middle() - plane->position()).length() <= static_cast<float>(data.scope);
	};
	if (DataEnemy* bursts = enemy()) {
		// addHp() takes a change and hurt() takes damage, hence the minus sign below: an amount of
		// -150 is passed on as -150 here and as 150 there.
		if (near(*bursts)) plane->addHp(static_cast<int>(amount(plane->maxHp)), true);
		bursts->hp = SURELY_DEAD;
	} else if (this->plane()) {
		for (DataEnemy* enemy : g->_mgrEnemy->getLiveEnemies())
			if (near(*enemy)) hurt(*enemy, -amount(enemy->hp));
		// With 300 hit points left the change is -1300, which leads to -1000.
		plane->addHp(SURELY_DEAD - plane->hp, false);
	}
}

// ---- the most hit points

void BufferOnHP::begin() {
	if (DataEnemy* on = enemy()) {
		// The whole number is kept, so that undo() takes off exactly what was added. With 400 of
		// 1000 and a raise of 200, the enemy has 600 of 1200.
		_raised = static_cast<int>(amount(on->maxHp));
		on->maxHp += _raised;
		on->hp += _raised;
		on->setBloodPercent();
	} else if (DataPlane* on = plane()) {
		// Reckoned from getHpOrigin(), not from maxHp as for an enemy.
		_raised = static_cast<int>(amount(on->getHpOrigin()));
		on->maxHp += _raised;
		on->addHp(_raised, true);
	}
}

// Others may have raised them, too.
void BufferOnHP::undo() {
	// Takes off the own share instead of restoring an old value. 600 of 1200 become 600 of 1000,
	// but 1100 of 1200 become 1000 of 1000.
	const auto lower = [this](IhasHP& fighter) {
		fighter.maxHp -= _raised;
		fighter.hp = std::min(fighter.hp, fighter.maxHp);
	};
	if (DataEnemy* on = enemy()) {
		lower(*on);
		on->setBloodPercent();
	} else if (DataPlane* on = plane()) {
		lower(*on);
		g->_dataPlayer->setHp(on, on->hp, on->maxHp);
	}
}

// ---- what the plane has lasts longer

void BufferOnAddQuantaTime::ExcuteBuffer() {
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (data.target.kind == 1 && plane) plane->incShieldTime(static_cast<float>(data.num));
}

void BufferOnAddElectronicTime::ExcuteBuffer() {
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (data.target.kind == 1 && plane) plane->addElectromagneticTime(static_cast<float>(data.num));
}

// begin() calls this too, so the time is added once at the start and again at each repetition.
void BufferOnAddSuperTime::ExcuteBuffer() {
	if (DataPlane* on = plane()) on->incSuperTime(static_cast<float>(data.num));
}
