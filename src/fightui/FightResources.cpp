#include "fightui/FightResources.h"

#include <cstdlib>
#include <set>

#include "app/Global.h"
#include "content/DB_BaseItem.h"
#include "content/MgrAnimation.h"
#include "content/MgrLook.h"
#include "fight/MgrBonus.h"
#include "fight/MgrEffect.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "hub/stages/DataTollgate.h"
#include "player/DataPlayer.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/skills/MgrSkill.h"

namespace {

constexpr int enemies = 20, bosses = 1, bonuses = 5, hostileShots = 150, ownShots = 10;
constexpr int firesPattern = 1, callsEnemies = 2;  // what such a skill does

// Lines of a stage's script that bring somebody.
constexpr int lineEnemy = 300, lineBoss = 500, lineOtherBoss = 820;

// Enemies that come to their movements by themselves have a table of their own.
const InfoEnemyAction* actionOf(const InfoEnemy& enemy, int id) {
	switch (enemy.id_enemy_type) {
		case EnemyNormal:
		case EnemyMissile:
		case EnemyMeteorite:
		case EnemyMovingMissile: return g->_mgrEnemy->queryEnemyActionById(id);
		default: return g->_mgrEnemy->queryEnemyBossActionById(id);
	}
}

}  // namespace

void FightResources::addStage(const DataTollgate& stage) {
	for (const InfoTollgateData& line : stage.tollgateData) {
		if (line.who == lineEnemy) addEnemy(line.what, enemies);
		if (line.who == lineBoss || line.who == lineOtherBoss) addEnemy(line.what, bosses);
	}
}

void FightResources::addEnemy(int id, int count) {
	const InfoEnemy* enemy = g->_mgrEnemy->findInfoEnemy(id);
	if (!enemy || !_enemies.insert(id).second) return;
	if (enemy->id_enemy_type != EnemyCloud) add(enemy->id_animation, count);  // a cloud is a picture of its own
	addEffect(enemy->id_effect_explosion, count);
	if (const auto* drops = g->_mgrBonus->getSetInfoBonus(enemy->id_bonus_group))
		for (const InfoBonus& bonus : *drops) add(bonus.id_animation, bonuses);
	for (const std::string& skill : DB_BaseItem::split(enemy->skill, "|")) addSkill(std::atoi(skill.c_str()));
	std::set<int> seen;
	for (int next = enemy->id_enemy_action; seen.insert(next).second;) {
		const InfoEnemyAction* action = actionOf(*enemy, next);
		if (!action) break;
		addBulletGroup(action->id_bullet_group);
		if (action->id_boss > 0) addEnemy(action->id_boss, bosses);
		next = action->id_next;
	}
}

void FightResources::addSkill(int skillId) {
	const InfoSkill* row = g->_mgrSkill->getInfoSkill(skillId);
	if (!row) return;
	if (row->State_type == firesPattern) addBulletGroup(row->bullet_group_id);
	if (row->State_type != callsEnemies) return;
	std::map<int, const InfoEnemyGroup*> called;
	g->_mgrSkill->getInfoEnemyGroupByEnemyType(row->Enemy_group_id, called);
	for (const auto& [id, group] : called)
		for (const int enemy : group->codes) addEnemy(enemy, enemies);
}

void FightResources::addBulletGroup(int groupId) { addShots(groupId, hostileShots); }

void FightResources::addGunsOfPlanes() {
	FighterPlaneForceManager& groups = g->_dataPlayer->getFighterPlaneForceManager();
	const MgrPlane& rows = *g->_mgrPlane;
	for (int number = Group1; number <= Group4; ++number) {
		const FighterPlaneObject* plane = groups.getFighterPlane(static_cast<EQUIP_USED_GROUP>(number));
		if (!plane || !plane->IsIntegral()) continue;
		const int wing = plane->getComponentId(EquipWingman);
		const std::initializer_list<const InfoPlaneGun*> guns = {
		    rows.findWeapon1st(plane->getComponentId(EquipFighter)),
		    rows.findWeapon2nd(plane->getComponentId(EquipTurret)), rows.findWing(wing, 1), rows.findWing(wing, 2)};
		for (const InfoPlaneGun* gun : guns)
			for (std::size_t level = 0; gun && level < gun->id_bullet.size(); ++level)
				addShots(gun->id_bullet[level], ownShots);
	}
}

void FightResources::addShots(int groupId, int count) {
	const InfoBulletGroup* group = g->_mgrBullet->findInfoBulletGroupById(groupId);
	if (!group) return;
	for (const InfoWaveInGroup& wave : group->waves) {
		const InfoLook* look = g->_mgrLook->findById(wave.id_wave, LookBullet);
		if (!look) continue;
		add(look->id_animation, count);
		addEffect(look->id_effect_hit, count);
		addEffect(look->id_effect_explosion, count);
	}
}

void FightResources::addEffect(int effectId, int count) {
	if (const InfoEffect* effect = g->_mgrEffect->findById(effectId)) add(effect->id_animation, count);
}

void FightResources::add(int animationId, int count) {
	const ArmatureDatas* row = g->_mgrAnimation->findArmatureById(animationId);
	if (!row) return;
	if (row->type == PooledSprite)
		_nodes.try_emplace(row->export_json + ".png", PooledSprite, count);
	else
		_nodes.try_emplace(row->export_json, PooledSkeleton, count);
}

void FightResources::queue() const {
	for (const auto& [name, nodes] : _nodes)
		if (nodes.kind == PooledSkeleton) skeletons::loadLater(name, nullptr);
}

void FightResources::fillPool() const {
	for (const auto& [name, nodes] : _nodes) g->_nodePool->createObject(nodes.kind, name, nodes.count);
}
