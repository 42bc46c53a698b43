#include "fight/DamageFormulas.h"

#include <algorithm>
#include <cmath>

#include "app/Global.h"
#include "app/utils/getRand.h"
#include "app/utils/logAt.h"
#include "content/MgrConst.h"
#include "content/readTable.h"
#include "fight/MgrEffect.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "hub/stages/MgrTollgate.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrBattlePVP.h"
#include "weapons/bullets/DataBullet.h"

namespace {

constexpr int Bomb = 120011;

// What a fighter's status effects add to one of his values; there are two kinds for each value.
float raised(const BufferHandle* fighter, BuffResultType what, float base) {
	if (!fighter) return 0;
	constexpr int second = BuffHurt2 - BuffHurt;
	return fighter->getBufferNumByStateType(what, base) + fighter->getBufferNumByStateType(what + second, base);
}

// What a side brings into a hit.
struct Strength {
	float critical, defense, toughness;
	float factor = 1;  // of the damage
};

Strength ofPlane() {
	const auto group = static_cast<EQUIP_USED_GROUP>(g->_mgrPlane->group);
	const FighterPlaneObject* equipment = g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(group);
	if (!equipment) return {};
	const auto& [own, total] = equipment->fightProperty();
	const auto value = [](const auto& values, em_Effect_Comm effect) {
		return static_cast<float>(FightProperty::value(values, effect));
	};
	const float attack = value(own, EffectAttack);
	return {value(total, EffectCrit), value(total, EffectDefense), value(total, EffectToughness),
	        attack > 0 ? value(total, EffectAttack) / attack : 1};
}

Strength ofEnemy(const InfoEnemy& row) {
	const auto level = static_cast<float>(g->_mgrBattlePVP->getFightingBoss().level);
	return {row.crit + level * row.crit_growth, row.defense + level * row.defense_growth,
	        row.toughness + level * row.toughness_growth};
}

bool isCritical(float critical) {
	const float chance = std::max(critical, static_cast<float>(g->_mgrConst->integer(1313, 100)));
	const float roll = static_cast<float>(getRangRandom(0, 10000) + 1) / 10000;
	return roll <= chance / (chance + static_cast<float>(g->_mgrConst->integer(1314, 1000)));
}

void showCritical(bool ours, bool tell, DataEnemy* enemy) {
	MgrDataSkillTrigger* skills = ours ? &DataPlane::_mgrDataSkillTrigger : enemy ? &enemy->triggers : nullptr;
	if (tell && skills) skills->doTrigger(SkillConditionCritical, 1);
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (ours && enemy) g->_mgrEffect->createEffect(ID_DEFFECT_CRIT, enemy->getActionBonePos());
	if (!ours && plane) g->_mgrEffect->createEffect(ID_DEFFECT_CRIT, plane->position());
}

}  // namespace

bool DamageFormulas::init() {
	logAt("Enter", "init", 117);
	_formulas.clear();
	_trajectories.clear();
	readTable(
	    "SELECT `id`,`type`,`dalta_lev`,`usr_atk_mst_min`,`usr_atk_mst_max`,`mst_atk_min`,`mst_atk_max`,"
	    "`usr_atk_boss_min`,`usr_atk_boss_max`,`boss_atk_min`,`boss_atk_max`,`skill` FROM `ability_despise` "
	    "ORDER BY `dalta_lev`",
	    [this](int, IdbEnumerator& columns) {
		    InfoFormulas& row = _formulas.emplace_back();
		    readColumns(columns, 1, row.type, row.dalta_lev, row.onEnemy.min, row.onEnemy.max, row.byEnemy.min,
		                row.byEnemy.max, row.onBoss.min, row.onBoss.max, row.byBoss.min, row.byBoss.max, row.skill);
	    });
	readTable(
	    "SELECT `id`,`type`,`normal_trajectory`,`uplev1_trajectory`,`uplev2_trajectory`,`uplev3_trajectory`,"
	    "`crazy_trajectory`,`normal_interval`,`uplev1_interval`,`uplev2_interval`,`uplev3_interval`,`crazy_interval` "
	    "FROM `trajectory_interval` ORDER BY `type`",
	    [this](int, IdbEnumerator& columns) {
		    InfoTrajectoryInteval& row = _trajectories.emplace_back();
		    readColumns(columns, 1, row.type);
		    for (int i = 0; i < 5; ++i) {
			    columns.getIntAt(2 + i, row.trajectory[i]);
			    columns.getFloatAt(7 + i, row.interval[i]);
		    }
	    });
	logAt("Leave", "init", 126);
	return true;
}

// ---- the forces

float DamageFormulas::getBossForces() const {
	if (g->_mgrTollgate->getTypeCurTollgate() == StagesPVP)
		return static_cast<float>(g->_mgrBattlePVP->getFightingBoss().might);
	const DataTollgate* stage = g->_mgrTollgate->getCurTollgateData();
	return stage ? static_cast<float>(stage->getPower()) : 0;
}

int DamageFormulas::forceGap() const {
	const float own = static_cast<float>(g->_dataPlayer->forces) * (1 + g->_mgrBattle->getBattleAttribute());
	constexpr float most = 1e9f;  // whatever the server adds to it
	return static_cast<int>(std::fmax(-most, std::fmin(own - getBossForces(), most)));
}

float DamageFormulas::getSkillFactor(const InfoEnemy& enemy) const {
	const InfoFormulas* row = findInfoFormulas(forceGap(), enemy.enemy_quality);
	return row ? row->skill : 1;
}

const InfoFormulas* DamageFormulas::findInfoFormulas(int gap, int quality) const {
	const InfoFormulas* last = nullptr;
	for (const InfoFormulas& row : _formulas) {
		if (row.type != quality) continue;
		last = &row;
		if (row.dalta_lev >= gap) break;
	}
	return last || _formulas.empty() ? last : &_formulas.back();
}

// ---- a shot by itself

float DamageFormulas::calcBaseDamage(DataBullet& shot) const {
	if (shot.baseDamage != 0) return shot.baseDamage;
	int level = shot.owner.level;
	if (shot.camp == CampEnemy && shot.owner.row)
		level += shot.owner.row->level_growth * g->_mgrBattlePVP->getFightingBoss().level;
	return shot.baseDamage = shot.wave.atk_init + static_cast<float>(level - 1) * shot.wave.atk_growth;
}

int DamageFormulas::calcModifyDamage(float damage, int hp, InfoFormulas::Range part, float share) {
	const float whole = static_cast<float>(hp) * share, least = whole * part.min, most = whole * part.max;
	return static_cast<int>(std::ceil(damage <= least ? least : std::min(damage, most)));
}

// What a second of a weapon may do is shared by all the shots of that second. A shot's number tells its weapon's class and
// the bullet level: 3207 is class 3 at level 2.
float DamageFormulas::volleyShare(int bulletRowId) const {
	const auto row = std::ranges::find(_trajectories, bulletRowId / 1000, &InfoTrajectoryInteval::type);
	if (row == _trajectories.end()) return 1;
	const int level = std::min(bulletRowId % 1000 / 100, 4);
	return row->trajectory[level] > 0 ? row->interval[level] / static_cast<float>(row->trajectory[level]) : 1;
}

int DamageFormulas::calcDamage(DataBullet& shot, const InfoEnemy& enemy) const {
	const float base = calcBaseDamage(shot);
	const bool ours = shot.camp == CampPlayer, boss = enemy.id_enemy_type == EnemyBoss;
	const InfoFormulas* row = findInfoFormulas(ours ? forceGap() : -forceGap(), enemy.enemy_quality);
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!row || (!ours && !plane)) return static_cast<int>(std::ceil(base));
	if (!ours) return calcModifyDamage(base, plane->maxHp, boss ? row->byBoss : row->byEnemy);
	const int hp = enemy.hp + enemy.hp_growth * g->_mgrBattlePVP->getFightingBoss().level;
	return calcModifyDamage(base, hp, boss ? row->onBoss : row->onEnemy, volleyShare(shot.row.id));
}

// ---- a hit

int DamageFormulas::getDamage(DataBullet& shot, const InfoEnemy& row, bool tellCritical, int enemyId) const {
	const bool ours = shot.camp == CampPlayer;
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	DataEnemy* enemy = g->_mgrEnemy->findDataEnemy(enemyId);
	const BufferHandle *mine = plane, *its = enemy;
	const BufferHandle *attacker = ours ? mine : its, *victim = ours ? its : mine;
	const Strength attack = ours ? ofPlane() : ofEnemy(row), guard = ours ? ofEnemy(row) : ofPlane();

	const float hit = std::trunc(static_cast<float>(calcDamage(shot, row)) * attack.factor);
	const float critical = std::max(attack.critical + raised(attacker, BuffCrit, attack.critical), 0.0f);
	const float toughness = std::max(guard.toughness + raised(victim, BuffToughness, guard.defense), 0.0f);
	const float defense = std::max(guard.defense + raised(victim, BuffDefence, guard.defense), 0.0f);
	float bonus = raised(attacker, BuffHurt, hit);
	if (enemy) bonus *= getSkillFactor(enemy->row);

	const bool doubled = isCritical(critical - toughness);
	if (doubled) showCritical(ours, tellCritical, enemy);
	const bool pierces = shot.wave.id_bullet_type == LaserBullet && shot.wave.v_integer[1] == 1;
	const double whole = std::trunc(hit * (doubled ? 2 : 1) + bonus);
	if (whole < 2) return 1;
	return std::max(static_cast<int>(whole * whole / (whole + (pierces ? 0 : defense))), 1);
}

int DamageFormulas::calcBomDamage() const {
	const auto group = static_cast<EQUIP_USED_GROUP>(g->_mgrPlane->group);
	const FighterPlaneObject* equipment = g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(group);
	const InfoItem* bomb = g->_mgrItem->queryItemTypeById(Bomb);
	if (!equipment || !equipment->IsIntegral() || !bomb) return 0;
	const Item* fighter = g->_mgrPlane->getRandItem();
	if (!fighter || fighter->slot() != EquipFighter) fighter = equipment->getComponent(EquipFighter);
	return fighter ? static_cast<int>(static_cast<float>(bomb->v_int) + fighter->getAttackByDPSFloat() * bomb->v_real)
	               : 0;
}
