/*
 * Decides when an item's skill starts and carries out its effect on the plane that flies. The
 * group passes events of the fight to its skills; a skill reacts if its row names that condition,
 * and hits and blocked shots may first have to add up to a threshold. Every start goes through
 * processSkillType(), which refuses one while the same skill is still at work. Effects can reach
 * back into the group or cost the plane its life, so the group looks at the plane again before
 * each skill.
 */
#include "fight/plane/DataPlaneSkill.h"

#include <algorithm>

#include "app/Global.h"
#include "app/utils/getRand.h"
#include "app/utils/logAt.h"
#include "fight/MgrEffect.h"
#include "fight/plane/MgrPlane.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

// What the rows of item skills mean.
enum Condition { OnHurt = 1, OnTimer = 2, OnShield = 3, OnSuper = 4, OnBlockedShot = 5, Always = 6 };
enum Kind {
	BulletLevel = 1,
	Heal = 2,
	Energy = 3,
	Shield = 4,
	LongerShield = 5,
	Pulse = 6,
	MorePatterns = 7,
	ClearShots = 8,
	LongerSuper = 9,
	Electromagnetic = 10,
	WingPattern = 11,
	KingLight = 12,
	NukeShield = 13,
	DetachedWings = 14,
};

}  // namespace

void DataPlaneSkill::onTime(float dt) {
	// A row without a trigger time is left out, so it can't start on every frame.
	if (row.id_item_skill_condition == OnTimer && row.trigger > 0.00001f && _timer.isTime(dt)) processSkillType();
}

void DataPlaneSkill::onHur(int damage) {
	if (row.id_item_skill_condition != OnHurt) return;
	if (checkProbability()) {
		wait(damage);
	} else {
		// A failed roll also throws away what was saved up. With a threshold of 500, two hits of
		// 200 that pass make 400, and a third that fails puts it back to 0.
		_accumulated = 0;
	}
}

void DataPlaneSkill::onOffsetBullet(int damage) {
	if (row.id_item_skill_condition == OnBlockedShot) wait(worth(damage * row.recovery));
}

void DataPlaneSkill::wait(int more) {
	_accumulated += more;
	// A threshold near 0 starts the skill on each event. The sum isn't cleared here but in
	// apply(), and only for some kinds, because heal() and giveEnergy() still need it.
	if (row.addup <= EPSINON || row.addup <= _accumulated) processSkillType();
}

bool DataPlaneSkill::checkProbability() const {
	// A probability of 0 or less means that no roll is needed. At 0.25 the roll passes while the
	// random number plus one is at most 2500.
	return row.probability <= 0 || (getRandRge(0, 10000) + 1) / 10000.f <= row.probability;
}

// Limits the top only: with a maxlimit of 300, 450 becomes 300.
int DataPlaneSkill::worth(float value) const { return static_cast<int>(std::min(value, row.maxlimit)); }

void DataPlaneSkill::processSkillType() {
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!plane || _running) return;
	_running = true;
	apply(*plane);
	_running = false;
}

void DataPlaneSkill::apply(DataPlane& plane) {
	const Vec2 at = plane.position();
	switch (row.id_item_skill_type) {
		case BulletLevel: plane.doBonusBullet(1, 0, at); break;
		case Heal: heal(plane); break;
		case Energy: giveEnergy(plane); break;
		case Shield:
			plane.processBonusShield(row.duration, -1, at);
			// Tells the other skills that a shield has come. If this skill itself waits for
			// shields, the call leads back to it, and _running stops the endless round.
			plane.skills.processEatShield();
			break;
		// The kinds that return here skip the reset at the end, so once over the threshold they
		// start again with each further event.
		case LongerShield: plane.incShieldTime(row.duration); return;
		case Pulse:
			g->_mgrEffect->createEffect(ID_DEFFECT_PULSE, at);
			g->_mgrBullet->setClearHostileByRange(row.radius);
			return;
		case MorePatterns: plane.doBulletGroup(static_cast<int>(row.bullet)); return;
		case ClearShots: g->_mgrBullet->setIsClearHostileBullet(true); break;
		case LongerSuper: plane.incSuperTime(row.addtime); return;
		case Electromagnetic: plane.processBonusElectromagnetic(row.duration, -1, at); break;
		case WingPattern: plane.callWingSpeicalBulletGroup(static_cast<int>(row.bullet)); break;
		case KingLight: plane.AddKingLight(); break;
		default: return;
	}
	_accumulated = 0;  // begins again; the others go on counting
}

void DataPlaneSkill::heal(DataPlane& plane) {
	const bool timed = row.id_item_skill_condition == OnTimer;
	if (_accumulated) {
		// For hits, recovery is a share of the damage saved up: 400 at 0.5 heals 200, within
		// maxlimit.
		plane.addHp(worth(timed ? _accumulated + row.recovery : _accumulated * row.recovery), false);
	} else if (row.recovery > 0.000001f) {
		// With nothing saved up, recovery means points for a timed skill and a share of maxHp for
		// the others: 0.1 heals a tenth.
		timed ? plane.addHp(static_cast<int>(row.recovery), false) : plane.addHpPersent(row.recovery);
	}
}

void DataPlaneSkill::giveEnergy(DataPlane& plane) {
	if (_accumulated ? plane.hp > 0 : row.recovery > 0)
		plane.doBonusEnergy(worth(_accumulated * row.recovery), 0, plane.position());
}

// ---- all skills of a plane

bool DataPlaneSkillGroup::AddSkill(const Item& item) {
	const InfoItemSkill* row = g->_mgrItem->queryItemSkillById(static_cast<int>(item.getAttr(AttrSkill)));
	if (!row) {
		logAt("IF_NOT", "AddSkill", 369);
		return false;
	}
	return _skills.try_emplace(item.id(), item.slot(), *row).second;
}

template <class Call>
void DataPlaneSkillGroup::each(Call&& call) {
	for (auto& [item, skill] : _skills) {
		// Fetched anew for each skill, because the one before may have cost the plane its last hit
		// points or removed it. The remaining skills are then dropped.
		const DataPlane* plane = g->_mgrPlane->getDataPlane();
		if (!plane || plane->hp < 1) return;
		call(skill);
	}
}

void DataPlaneSkillGroup::processTime(float dt) {
	each([dt](DataPlaneSkill& skill) { skill.onTime(dt); });
}

void DataPlaneSkillGroup::processHur(int damage, EquipType slot) {
	each([&](DataPlaneSkill& skill) {
		if (skill.slot == slot) skill.onHur(damage);
	});
}

void DataPlaneSkillGroup::processOffsetBullet(int damage, EquipType slot) {
	each([&](DataPlaneSkill& skill) {
		if (skill.slot == slot) skill.onOffsetBullet(damage);
	});
}

void DataPlaneSkillGroup::processEatShield() { startAll(OnShield); }
void DataPlaneSkillGroup::processEnterSuper() { startAll(OnSuper); }

void DataPlaneSkillGroup::startAll(int condition) {
	each([condition](DataPlaneSkill& skill) {
		if (skill.row.id_item_skill_condition == condition) skill.processSkillType();
	});
}

int DataPlaneSkillGroup::nukeShield() const {
	int found = 0;
	// If several items have such a skill, the one with the highest item id wins, as the map is
	// sorted by it.
	for (const auto& [item, skill] : _skills)
		if (skill.row.id_item_skill_type == NukeShield) found = skill.row.id;
	return found;
}

bool DataPlaneSkillGroup::isTriggerSalamander() const {
	return g->_dataPlayer->getSceneKind() == InFight &&
	       std::any_of(_skills.begin(), _skills.end(), [](const auto& entry) {
		       const InfoItemSkill& row = entry.second.row;
		       return row.id_item_skill_type == DetachedWings && row.id_item_skill_condition == Always;
	       });
}
