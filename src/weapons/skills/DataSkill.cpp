/*
 * Picks the class for a skill's row and leads each use through its phases. Starting plays the
 * sound and the opening effect; when that effect calls back, the skill acts. If act says it is
 * over, the skill completes at once, otherwise its class completes it later from onUpdate.
 * Completion brings the status effects and then marks the skill as done. The action runs with the
 * owner's trigger deaf, and the owner is looked up by id whenever it is needed, since it may go at
 * any time.
 */
#include "weapons/skills/DataSkill.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "app/Global.h"
#include "content/MgrSound.h"
#include "fight/MgrEffect.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "weapons/skills/AnimatedSkills.h"
#include "weapons/skills/MgrSkill.h"
#include "weapons/skills/SimpleSkills.h"
#include "weapons/skills/SupportSkills.h"
#include "weapons/status/MgrBuffer.h"

namespace {

// Gives each class a plain function of the same signature, which the table below can hold.
template <class Kind>
std::unique_ptr<DataSkill> build(const InfoSkill& row, const SkillOwnerData& owner) {
	return std::make_unique<Kind>(row, owner);
}

// Both ends belong to a range, and the first match wins, so ranges mustn't overlap. A State_type
// numbered between two ends gets that class without an entry of its own.
constexpr struct {
	int first, last;
	std::unique_ptr<DataSkill> (*build)(const InfoSkill&, const SkillOwnerData&);
} kinds[] = {
    {SkillResultNone, SkillResultNone, build<DataSkillEmptyEffect>},
    {SkillResultBulletWave, SkillResultBulletWave, build<DataSkillCallBulletWave>},
    {SkillResultEnemyGroup, SkillResultEnemyGroup, build<DataSkillCallEnemyGroup>},
    {SkillResultRelive, SkillResultRelive, build<DataSkillRelive>},
    {SkillResultKillTowers, SkillResultKillFireStones, build<DataSkillKillEnemy>},
    {SkillResultBulletUp, SkillResultRescue, build<DataSkillGetItem>},
    {SkillResultSpecialShield, SkillResultSpecialShield, build<DataSkillSpecialShield>},
    {SkillResultSpecialShield2, SkillResultSpecialShield2, build<DataSkillSpecialShield>},
    {SkillResultClearHarmful, SkillResultClearShots, build<DataSkillGetItem>},
    {SkillResultEnergyMax, SkillResultEnergyPerSecond, build<DataSkillEnergy>},
    {SkillResultPlanesBuff, SkillResultPlanesHeal, build<DataSkillHpBuffToAnyPlane>},
    {SkillResultClearReset, SkillResultClearReset, build<DataSkillClearReset>},
    {SkillResultBlame, SkillResultCurse, build<DataSkillBlameAndCurse>},
    {SkillResultPlaneRelive, SkillResultPlanesRelive, build<DataSkillHpBuffToAnyPlane>},
    {SkillResultNuke, SkillResultNukeInTurn, build<DataSkillSmallNuke>},
    {SkillResultSprint, SkillResultSprint, build<DataSkillSprint>},
    {SkillResultLightning, SkillResultLightning, build<DataSkillRepeatLightning>},
    {SkillResultChangePlane, SkillResultChangePlane, build<DataSkillChangePlane>},
    {SkillResultHeal, SkillResultHeal, build<DataSkillGetItem>},
    {SkillResultScoreAdd, SkillResultScoreAdd, build<DataSkillOnStartBattle>},
    {SkillResultMainBulletBuff, SkillResultImpactBuff, build<DataSkillOnStartBattle>},
    {SkillResultMainBullets, SkillResultWingSpecialBullets, build<DataSkillReplaceBullet>},
    {SkillResultFireCircle, SkillResultFireCircle, build<DataSkillDotAreaCircle>},
};

}  // namespace

// The skill keeps a reference to the row, so the row must outlive it.
std::unique_ptr<DataSkill> DataSkill::create(const InfoSkill& row, const SkillOwnerData& owner) {
	const auto* kind = std::ranges::find_if(
	    kinds, [&](const auto& kind) { return row.State_type >= kind.first && row.State_type <= kind.last; });
	return kind == std::end(kinds) ? nullptr : kind->build(row, owner);
}

// ---- its life

void DataSkill::execute(SkillEffectsPhase phase) {
	_phase = phase;
	if (phase == Start) {
		DataSkillTrigger* trigger = row.automatic != 0 ? getDataSkillTrigger() : nullptr;
		// fire counted this use while it waited to be started. The count may have been reset to 0
		// since then, and mustn't fall below.
		if (trigger && trigger->instanceNum > 0) --trigger->instanceNum;
		playEffectAndSound();
	} else if (phase == Complete) {
		onComplete();
		// Set after onComplete, so the skill doesn't pass for done before its status effects are
		// made.
		_phase = End;
	} else {
		onEnd();
	}
}

void DataSkill::update(float dt) {
	// Nothing is updated while the opening effect still plays. Otherwise an animated skill would
	// find that it shows nothing yet, and complete before it has acted.
	if (_phase == Start && _acts) quietly([this, dt] { onUpdate(dt); });
}

void DataSkill::playEffectAndSound() {
	if (row.Skills_sound > 0) g->_mgrSound->playEffect(row.Skills_sound);
	// With no opening effect to wait for, it acts right away.
	if (row.Skills_animation == 0) return playEffectAndSoundCallBack();
	const std::optional<Vec2> here = place();
	if (!here) return;
	// The effect carries the skill's id instead of a pointer, since the skill may have gone by the
	// time it calls back.
	const auto shown = [](int id, float) {
		if (DataSkill* skill = g->_mgrSkill->getDataSkill(id)) skill->onShown();
	};
	// When the effect can't be made, nothing would call back, so the skill goes on by itself.
	if (!g->_mgrEffect->createEffectByParam(row.Skills_animation, *here, InfoEffectExParam{id}, shown)) onShown();
}

void DataSkill::onShown() {
	// Nukes concern the whole screen, so their further effects are placed at the origin and not at
	// the owner.
	const bool everywhere = row.State_type == SkillResultNuke || row.State_type == SkillResultNukeInTurn;
	const Vec2 here = everywhere ? Vec2{} : place().value_or(Vec2{});
	for (const int effect : {row.Skills_animation2, row.Skills_animation3})
		if (effect != 0) g->_mgrEffect->createEffect(effect, here);
	playEffectAndSoundCallBack();
}

void DataSkill::playEffectAndSoundCallBack() {
	_acts = true;
	// Completing inside the quiet part keeps the trigger deaf to what the status effects cause as
	// well.
	quietly([this] {
		if (act()) execute(Complete);
	});
}

void DataSkill::onComplete() { g->_mgrBuffer->createBuffer(&row, {}, {owner.camp, 0, owner.id, 0}); }

// ---- who is concerned

DataPlane* DataSkill::plane() const { return isPlayers() ? g->_mgrPlane->getDataPlane() : nullptr; }

DataEnemy* DataSkill::enemy() const {
	return owner.camp == CampEnemy ? g->_mgrEnemy->findDataEnemy(owner.id) : nullptr;
}

std::optional<Vec2> DataSkill::place() const {
	if (const DataPlane* own = plane()) return own->position();
	if (const DataEnemy* own = enemy()) return own->world.middle();
	return {};
}

// The player's triggers are static and so shared by all planes, while an enemy's belong to the
// enemy and go with it.
DataSkillTrigger* DataSkill::getDataSkillTrigger() const {
	if (isPlayers()) return DataPlane::_mgrDataSkillTrigger.find(row.id);
	DataEnemy* own = enemy();
	return own ? own->triggers.find(row.id) : nullptr;
}

void DataSkill::quietly(const std::function<void()>& part) const {
	DataSkillTrigger* trigger = getDataSkillTrigger();
	// The old value is kept because quiet parts can be nested. The outer one finds false and sets
	// true; an inner one finds true and leaves true; only the end of the outer one makes the
	// trigger hear again.
	const bool before = trigger && std::exchange(trigger->deaf, true);
	part();
	trigger = getDataSkillTrigger();  // it may have gone meanwhile
	if (trigger) trigger->deaf = before;
}
