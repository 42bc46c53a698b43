#include "weapons/skills/SupportSkills.h"

#include <algorithm>
#include <cmath>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/utils/getRand.h"
#include "fight/DamageFormulas.h"
#include "fight/MgrBonus.h"
#include "fight/MgrEffect.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerCrash.h"
#include "fightui/LayerGuiFight.h"
#include "player/DataPlayer.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/skills/MgrSkill.h"

namespace {

enum Target : int { AtEnemies = 0, AtOwner = 1, AtAllPlanes = 2, AtOtherPlanes = 3, AtOneOther = 4, AtNextPlane = 5 };

constexpr int QUANTASHIELDBONUSID = 401, ELECTRSHIELDBONUSID = 1101;  // groups of bonuses
constexpr int GOOD = 0, HARMFUL = 1;                                  // of status effects
constexpr float SUPER_TIME = 5;

int raised(const InfoSkill& row, int value, int most, bool mayExceed) {
	return static_cast<int>(MgrSkill::getSkillNum(row.Num_type, static_cast<float>(value), static_cast<float>(most),
	                                              static_cast<float>(row.num), mayExceed));
}

void mend(const InfoSkill& row, DataPlane& plane) {
	if (plane.isDead()) return;
	plane.hp = raised(row, plane.hp, plane.maxHp, false);
	g->_dataPlayer->setHp(&plane, plane.hp, plane.maxHp);
}

FighterPlaneObject* nextPlane(const InfoSkill& row) {
	return g->_mgrPlane->getNextPlaneComeUp(row.Conditions_type != SkillConditionPlaneLeaves);
}

}  // namespace

// ---- what bonuses give

bool DataSkillGetItem::act() {
	if (row.State_type == SkillResultHeal) {
		if (row.target == AtOwner) heal();
		return true;
	}
	DataPlane* own = plane();
	if (!own) return true;
	switch (row.State_type) {
		case SkillResultClearHarmful:
		case SkillResultClearBoth:
		case SkillResultClearGood: clearEffects(); return true;
		case SkillResultClearShots:
			if (row.target == AtEnemies) g->_mgrBullet->setIsClearHostileBullet(true);
			return true;
		case SkillResultShield:
		case SkillResultElectromagnetic:
		case SkillResultSuper:
			if (row.target != AtNextPlane) break;
			if (const FighterPlaneObject* next = nextPlane(row)) _waitGroupId = next->getGroupId();
			return _waitGroupId == 0;
	}
	if (row.target == AtOwner) giveToPlane(*own);
	return true;
}

void DataSkillGetItem::onUpdate(float) {
	DataPlane* own = plane();
	if (!own || own->getSuiteId() != _waitGroupId) return;
	giveToPlane(*own);
	execute(Complete);
}

void DataSkillGetItem::giveToPlane(DataPlane& own) const {
	const auto asBonus = [&](int group, void (PlaneShields::*give)(float, int, Vec2)) {
		const auto* bonuses = g->_mgrBonus->getSetInfoBonus(group);
		if (!bonuses || bonuses->empty()) return;
		const InfoBonus& bonus = bonuses->front();
		(own.*give)(static_cast<float>(bonus.v_integer2), bonus.id_sound, own.position());
	};
	switch (row.State_type) {
		case SkillResultBulletUp: return own.doBonusBullet(1, 0, own.position());
		case SkillResultShield: return asBonus(QUANTASHIELDBONUSID, &PlaneShields::doBonusShield);
		case SkillResultElectromagnetic: return asBonus(ELECTRSHIELDBONUSID, &PlaneShields::doBonusElectromagnetic);
		case SkillResultKingLight: return own.AddKingLight();
		case SkillResultSuper: return own.doSuper(true, SUPER_TIME);
		case SkillResultRescue: return own.AddRescue();
	}
}

void DataSkillGetItem::clearEffects() const {
	const bool good = row.State_type != SkillResultClearHarmful, harmful = row.State_type != SkillResultClearGood;
	const auto clear = [=](BufferHandle& fighter) {
		if (good) fighter.DestoryByRemoveType(GOOD);
		if (harmful) fighter.DestoryByRemoveType(HARMFUL);
	};
	if (row.target == AtOwner) return clear(*plane());
	if (row.State_type == SkillResultClearBoth) return;
	for (DataEnemy* each : g->_mgrEnemy->getLiveEnemies()) clear(*each);
}

void DataSkillGetItem::heal() const {
	if (DataPlane* own = plane()) mend(row, *own);
	if (DataEnemy* own = enemy()) {
		own->hp = raised(row, own->hp, own->maxHp, false);
		own->setBloodPercent();
	}
}

// ---- energy

bool DataSkillEnergy::act() {
	MgrPlane& planes = *g->_mgrPlane;
	if (!isPlayers() || row.target != AtOwner) return true;
	if (row.State_type == SkillResultEnergy) {
		const int energy = planes.getPowerEnergy();
		planes.setPowerEnergy(0, raised(row, energy, energy, true) - energy);
	} else if (row.State_type == SkillResultEnergyMax) {
		const int most = planes.getpowerEnergyMax();
		planes.setpowerEnergyMax(raised(row, most, most, true));
		if (auto* hud = findScreen<LayerGuiFight>()) hud->setEnergy(planes.getpowerProgress(), true);
	} else if (row.Num_type == 1) {
		planes.setpowerEnergyExtendVal(planes.getpowerEnergyExtendVal() + row.num);
	}
	return true;
}

// ---- the planes that wait

std::vector<int> DataSkillHpBuffToAnyPlane::groups() const {
	if (row.target == AtNextPlane) {
		const FighterPlaneObject* next = nextPlane(row);
		return next ? std::vector<int>{next->getGroupId()} : std::vector<int>{};
	}
	std::vector<int> others;
	for (int number = Group1; number <= Group4; ++number) {
		const auto* group =
		    g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(static_cast<EQUIP_USED_GROUP>(number));
		if (group && group->IsIntegral() && number != plane()->getSuiteId()) others.push_back(number);
	}
	if (row.target == AtAllPlanes || row.target == AtOtherPlanes) return others;
	const std::size_t one = row.target == AtOneOther ? getRangRandom(1, 3) : 0;
	return one >= 1 && one <= others.size() ? std::vector<int>{others[one - 1]} : std::vector<int>{};
}

bool DataSkillHpBuffToAnyPlane::act() {
	if (row.State_type == SkillResultPlaneRelive && isPlayers()) g->_mgrPlane->relivePlaneCacheData();
	if (row.State_type == SkillResultPlanesRelive && isPlayers()) g->_mgrPlane->reliveAllPlaneCacheData();
	DataPlane* own = plane();
	if (!own || row.State_type > SkillResultPlanesHeal) return true;

	const bool ownToo = row.target == AtAllPlanes;
	switch (row.State_type) {
		case SkillResultPlanesBuff:
			if (ownToo) DataSkill::onComplete();
			for (const int group : groups()) strengthen(group, *own);
			break;
		case SkillResultPlanesCure:
			if (ownToo) own->DestoryByRemoveType(HARMFUL);
			for (const int group : groups()) g->_mgrPlane->removePlaneAllCacheDeBuffer(group, HARMFUL);
			break;
		case SkillResultPlanesHeal:
			if (ownToo) mend(row, *own);
			for (const int group : groups()) heal(group);
			break;
	}
	return true;
}

void DataSkillHpBuffToAnyPlane::strengthen(int group, const DataPlane& own) const {
	for (const int buff : row.Buff_id) {
		if (buff == 0) continue;
		BufferData effect;
		effect.id = buff;
		effect.source = effect.target = {CampPlayer, 0, own.id, 0};
		g->_mgrPlane->addPlaneCacheBuff(group, effect);
	}
}

void DataSkillHpBuffToAnyPlane::heal(int group) const {
	const PlaneDataCache* left = g->_mgrPlane->getPlaneChangeCacheData(group);
	if (!left) return;  // it hasn't flown yet, or was shot down
	const int hp = raised(row, left->hp, left->maxHp, false), most = left->maxHp;
	g->_mgrPlane->setPlaneChangeCacheBlood(group, hp, most);
	if (row.target == AtNextPlane) g->_dataPlayer->setHp(hp, most);
}

// Its status effects have gone where they belong already.
void DataSkillHpBuffToAnyPlane::onComplete() {
	if (row.State_type != SkillResultPlanesBuff && row.State_type != SkillResultPlanesCure) DataSkill::onComplete();
}

// ---- lives

void DataSkillRelive::playEffectAndSound() {
	if (DataPlane* own = plane(); own && own->hp < 1) {
		own->setIsInSkillRelive(true);
		own->getNode()->visible = false;
	}
	if (DataEnemy* own = enemy(); own && own->hp < 1) {
		own->revives = true;
		own->getNode()->visible = false;
	}
	DataSkill::playEffectAndSound();
}

bool DataSkillRelive::act() {
	const auto hpOf = [this](const IhasHP& fighter) {
		return std::max(1, static_cast<int>(static_cast<double>(row.num) / 1000 * fighter.maxHp));
	};
	if (DataPlane* own = plane(); own && own->hp < 1 && row.target == AtOwner) {
		own->reLive(hpOf(*own));
		g->_mgrEffect->createEffect(ID_DEFFECT_RELIVE, own->position());
	}
	if (DataEnemy* own = enemy(); own && own->revives) {
		own->revives = false;
		own->hp = hpOf(*own);
		own->setBloodPercent();
		own->getNode()->visible = true;
	}
	g->_mgrBullet->setIsClearHostileBullet(true);
	if (auto* offer = findScreen<LayerCrash>()) offer->onHide();  // it stays for the next time
	return true;
}

void DataSkillRelive::onEnd() {
	if (DataPlane* own = plane()) own->setIsInSkillRelive(false);
}

// ---- the sprint

bool DataSkillSprint::act() {
	DataPlane* own = plane();
	if (!own || own->hp < 1 || own->isInSprintBySkill() || row.target != AtOwner) return true;
	if (!g->_mgrBattle->doState(BattleSkillSprint)) return true;
	own->setCurSprintNum(damage(*own));
	own->setCurSprintType(SkillResultSprint);
	return true;
}

// The first enemy tells how much it is worth here.
float DataSkillSprint::damage(const DataPlane& own) const {
	const auto amount = static_cast<float>(row.num);
	const std::vector<DataEnemy*> enemies = g->_mgrEnemy->getLiveEnemies();
	if (enemies.empty() || (row.Num_type != 1 && row.Num_type != 3)) return amount;
	const float factor = g->_damageFormulas->getSkillFactor(enemies.front()->row);
	return factor * (row.Num_type == 3 ? amount / 1000 * static_cast<float>(own.maxHp) : amount);
}
