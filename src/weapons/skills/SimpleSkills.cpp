#include "weapons/skills/SimpleSkills.h"

#include "app/Global.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

constexpr int AtEnemies = 0, AtOwner = 1;  // targets

}  // namespace

bool DataSkillCallBulletWave::act() {
	if (DataPlane* own = plane()) own->callBulletGroup(row.bullet_group_id);
	if (DataEnemy* own = enemy()) own->callBulletGroup(row.bullet_group_id);
	return true;
}

bool DataSkillCallEnemyGroup::act() {
	if (DataEnemy* own = enemy()) own->callEnemyGroup(row.Enemy_group_id);
	return true;
}

bool DataSkillKillEnemy::act() {
	if (!isPlayers() || row.target != AtEnemies) return true;
	if (row.State_type == SkillResultHurtBoss) {
		DataEnemy* boss = g->_mgrEnemy->findCurrentBoss();
		const double damage = row.Num_type == 1           ? row.num
		                      : row.Num_type == 2 && boss ? boss->hp * (row.num / 1000.0)
		                                                  : 0;
		if (boss) boss->doHurt(static_cast<int>(damage), 0);
		return true;
	}
	constexpr struct {
		int kind;
		TypeEnemy enemy;
	} victims[] = {{SkillResultKillTowers, EnemyTowerCannon},   {SkillResultKillNormal, EnemyNormal},
	               {SkillResultKillMeteorites, EnemyMeteorite}, {SkillResultKillAircraft, EnemyAircraft},
	               {SkillResultKillClouds, EnemyCloud},         {SkillResultKillFires, EnemyFire},
	               {SkillResultKillFireStones, EnemyFireStone}};
	for (const auto& victim : victims)
		if (victim.kind == row.State_type) g->_mgrEnemy->SkillclearEnemyByType(victim.enemy);
	return true;
}

bool DataSkillSpecialShield::act() {
	if (DataPlane* own = plane()) own->doTriggerSpecialShield(row.id);
	return true;
}

bool DataSkillSmallNuke::act() {
	const DataPlane* own = plane();
	if (!own || row.target != AtEnemies) return true;
	const int attacker = own->id;
	g->_mgrBullet->clearAllBulletHostile();
	int left = row.num;
	for (DataEnemy* each : g->_mgrEnemy->getLiveEnemies()) {
		if (left < 1) break;
		if (each->released) continue;
		const int before = each->hp;
		each->doHurt(left, attacker);
		if (row.State_type == SkillResultNukeInTurn) left -= before;
	}
	return true;
}

bool DataSkillChangePlane::act() {
	if (isPlayers()) g->_mgrPlane->changeNextPlaneBySkill();
	return true;
}

bool DataSkillOnStartBattle::act() {
	if (!isPlayers()) return false;
	DataPlane* own = plane();
	if (!own || row.target != AtOwner) return true;
	constexpr struct {
		int kind;
		void (PlaneValues::*set)(int skill);
	} marks[] = {{SkillResultScoreAdd, &PlaneValues::setIsScoreAdd},
	             {SkillResultMainBulletBuff, &PlaneValues::setIsMainBulletBuff},
	             {SkillResultWingBulletBuff, &PlaneValues::setIsWingBulletBuff},
	             {SkillResult2ndBulletBuff, &PlaneValues::setIs2ndBulletBuff},
	             {SkillResultAllBulletBuff, &PlaneValues::setIsAllBulletBuff},
	             {SkillResultImpactBuff, &PlaneValues::setIsImpactBuff}};
	for (const auto& mark : marks)
		if (mark.kind == row.State_type) (own->*mark.set)(row.id);
	return true;
}

void DataSkillOnStartBattle::onComplete() {
	if (row.State_type == SkillResultScoreAdd) DataSkill::onComplete();
}

bool DataSkillReplaceBullet::act() {
	DataPlane* own = plane();
	if (!own || row.target != AtOwner) return true;
	switch (row.State_type) {
		case SkillResultMainBullets: own->setPlaneWeapon1stBullet(row.num1); break;
		case SkillResult2ndBullets: own->setPlaneWeapon2ndIDBullet(row.num1); break;
		case SkillResultWingBullets:
			own->setPlaneWing1IDBullet(row.num1);
			own->setPlaneWing2IDBullet(row.num1);
			break;
		default: own->setWingSpecialBulletGroup(row.num); return true;
	}
	if (!own->isSuper()) own->doBullet(own->bulletLevel);  // at once
	return true;
}
