/*
 * Applies what the player picks up or triggers to the plane, and keeps the state of super mode.
 * doBonusBullet works out a bullet level; the highest one leads into doSuper, whose time
 * updateSuper counts down until leaveSuper puts the plane a level lower. The other bonuses change
 * hit points, score, energy or the plane's record, and the fight screen is told where it shows the
 * number.
 */
#include "fight/plane/PlanePowers.h"

#include <algorithm>

#include "app/Global.h"
#include "content/MgrSound.h"
#include "fight/MgrBonus.h"
#include "fight/MgrEffect.h"
#include "fight/plane/MgrPlane.h"
#include "fight/plane/createSkeleton.h"
#include "fightui/LayerGuiFight.h"
#include "player/DataPlayer.h"

namespace {

// One entry for each bullet level, 0 to 4, as the level is the index.
constexpr float levelFactors[] = {1, 1.4f, 1.7f, 2, 2.5f};  // of the damage, by bullet level
constexpr float FACTOR_AFTER_SUPER = 2;
// In seconds, over three years: updateSuper does not reach the end within a fight.
constexpr float FOREVER = 1e8f;
constexpr int SOUND_DROPBOX = 2008, SOUND_TOP_LEVEL = 3024;
constexpr int RESCUEBONUSID = 501, KINGLIGHTBONUSID = 1001;  // groups of bonuses

// Null when the group is unknown or empty.
const InfoBonus* firstBonus(int group) {
	const auto* bonuses = g->_mgrBonus->getSetInfoBonus(group);
	return bonuses && !bonuses->empty() ? &bonuses->front() : nullptr;
}

void show(int effect, Vec2 place, int sound) {
	g->_mgrSound->playEffect(sound);
	g->_mgrEffect->createEffect(effect, place);
}

}  // namespace

// ---- super mode

void PlanePowers::addAuraTo(Node& plane) {
	_aura = createEffectSkeleton(ID_DEFFECT_SUPER);
	if (!_aura) return;
	_aura->pos.y = 50;
	_aura->visible = false;
	plane.add(_aura, 1);
}

void PlanePowers::doSuper(bool on, float seconds) {
	if (!on) return leaveSuper(seconds);
	// Replaces the time that was left, it does not add to it. In super mode already, the plane
	// skips the animation and the change of guns, but the skills are triggered again.
	_superTime = seconds;
	if (!isSuper()) enterSuper(seconds);
	DataPlane::_mgrDataSkillTrigger.doTrigger(SkillConditionBulletUp, 1);
	DataPlane::_mgrDataSkillTrigger.doTrigger(SkillConditionSuper, 1);
	_plane.skills.processEnterSuper();
}

void PlanePowers::enterSuper(float seconds) {
	_super = On;
	_plane.playAnimation("Super");
	if (_aura) {
		_aura->play(STR_STAND);
		_aura->visible = true;
	}
	_plane.doBullet(BulletSuper);
	if (auto* hud = findScreen<LayerGuiFight>()) hud->setFightSupperDPS(seconds, true);
}

void PlanePowers::leaveSuper(float seconds) {
	if (!isSuper()) return;
	_super = Leaving;
	// From here on incSuperTime has no effect, as it only extends a time that is running.
	_superTime = 0;
	_plane.playAnimation("Super_Re");
	if (_aura) _aura->visible = false;
	// Usually 4 becomes 3. After a downgrade during super mode the level is 3 already, and the
	// plane leaves with 2.
	_plane.doBullet(static_cast<TypeBulletLevel>(std::max(0, _plane.bulletLevel - 1)));
	// The same factor as that of level 3 in the table, whatever level the plane drops to.
	_plane.setPropsPrecent(FACTOR_AFTER_SUPER);
	if (auto* hud = findScreen<LayerGuiFight>()) hud->setFightSupperDPS(seconds, false);
}

void PlanePowers::updateSuper(float dt) {
	if (!isSuper()) return;
	_superTime -= dt;
	if (_superTime <= 0) doSuper(false);
}

void PlanePowers::incSuperTime(float seconds) {
	if (_superTime > 0.0001f) _superTime += seconds;
}

// ---- the bullet level

void PlanePowers::doBonusBullet(int delta, int sound, Vec2 place, bool forever) {
	// A plane without hit points gets the plain factor and keeps its level.
	if (_plane.hp < 1) return _plane.setPropsPrecent(1);
	const int before = _plane.bulletLevel;
	// Level 3 with +2 stays at 4, and level 0 with -1 at 0, so the table of factors is not
	// overrun.
	const auto level = static_cast<TypeBulletLevel>(std::clamp(before + delta, 0, int{BulletSuper}));
	if (delta < 0) g->_mgrEffect->createEffect(ID_DEFFECT_DOWNGRADE, _plane.position());
	if (level == BulletSuper) {
		if (before < BulletSuper) g->_mgrSound->playEffect(SOUND_TOP_LEVEL);
		g->_mgrSound->playEffect(sound);
		// Another upgrade at the top level starts the 5 seconds anew.
		doSuper(true, forever ? FOREVER : 5);
	} else if (level != before) {
		if (level > before) show(ID_DEFFECT_UPGRADE, place, sound);
		if (isSuper()) {
			_plane.bulletLevel = level;  // for later: the super shots go on
		} else {
			_plane.doBullet(level);
		}
	}
	// doSuper has already fired this trigger for the highest level; here it would count twice.
	if (delta > 0 && level != BulletSuper) DataPlane::_mgrDataSkillTrigger.doTrigger(SkillConditionBulletUp, 1);
	const float factor = levelFactors[level];
	_plane.setPropsPrecent(factor);
	auto* hud = findScreen<LayerGuiFight>();
	const bool own = g->_mgrPlane->findDataPlane(_plane.id);  // not the friend's
	if (hud && own && delta > 0 && factor > 1) hud->setFightSupperDPSByTimes(0.5f);
}

void PlanePowers::doBulletAvatar(TypeBulletLevel level, float seconds) {
	// Comes first, because leaving super mode chooses a level of its own, which the one asked for
	// must then replace.
	doSuper(level == BulletSuper, seconds);
	if (level != BulletSuper) _plane.doBullet(level);
}

// ---- bonuses

void PlanePowers::doBonusScore(int points, int sound, Vec2) {
	g->_dataPlayer->addScore(points);
	g->_mgrSound->playEffect(sound);
}

void PlanePowers::doBonusRescue(float part, int sound, Vec2 place) {
	show(ID_DEFFECT_RESCUE, place, sound);
	_plane.addHpPersent(part);
}

void PlanePowers::AddRescue() {
	const InfoBonus* bonus = firstBonus(RESCUEBONUSID);
	// Needs a hit point left, so it heals but does not bring a plane back.
	if (bonus && _plane.hp >= 1) doBonusRescue(bonus->v_float1, bonus->id_sound, _plane.position());
}

void PlanePowers::doBonusEnergy(int value, int sound, Vec2 place) {
	show(ID_DEFFECT_ENERGY, place, sound);
	// No time passes with this call, so the value is added at once and brings no tick nearer.
	g->_mgrPlane->setPowerEnergy(0, value);
}

void PlanePowers::doBonusKingLight(const InfoBonus& bonus, Vec2 place) {
	// At the bonus's own limit nothing is counted, shown or heard.
	if (_kingLights >= bonus.v_integer2) return;
	show(ID_DEFFECT_KINGLIGHT, place, bonus.id_sound);
	++_kingLights;
}

void PlanePowers::AddKingLight() {
	if (const InfoBonus* bonus = firstBonus(KINGLIGHTBONUSID)) doBonusKingLight(*bonus, _plane.position());
}

void PlanePowers::doDropBox(int count) {
	show(ID_DEFFECT_DROPBOX, _plane.position(), SOUND_DROPBOX);
	_plane.record.dropBoxes += count;
	if (auto* hud = findScreen<LayerGuiFight>()) hud->setBoxNumber(_plane.record.dropBoxes);
}

void PlanePowers::doBonusBomb(int count) {
	// A negative count is a use: with 3 bombs, -1 adds one to those used and leaves 2.
	if (count < 0) _plane.record.bombsUsed -= count;
	setBomb(_plane.record.bombs + count);
}

void PlanePowers::setBomb(int count) {
	// Does not fall below 0. A direct call sets the stock without counting a use.
	_plane.record.bombs = std::max(0, count);
	if (auto* hud = findScreen<LayerGuiFight>()) hud->setBomb(_plane.record.bombs);
}
