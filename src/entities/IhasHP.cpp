/*
 * Takes hits, tells the skills and decides on death, in that order, because a skill may change the
 * plane or set revives and so prevent it.
 */
#include "entities/IhasHP.h"

#include <cstdint>

#include "weapons/skills/MgrDataSkillTrigger.h"

// Multiplied in 64 bits, as int would overflow above 21474836 hit points.
int IhasHP::percentOf(int hp, int maxHp) { return maxHp < 1 ? 0 : static_cast<int>(std::int64_t{hp} * 100 / maxHp); }

int IhasHP::doHurt(int damage, int attackerId) {
	if (_dead || revives) return 0;
	const bool wasStrong = hp >= _hpOrigin * 0.5f;
	onHurt(damage);
	if (isSparedFrom(damage)) return 0;
	tellHit(damage, attackerId);

	MgrDataSkillTrigger& skills = hpTriggers();
	skills.doTrigger(SkillConditionHurt, damage);
	if (wasStrong && hp < 1) skills.doTrigger(SkillConditionKilledAtOnce, 1);
	skills.doTrigger(SkillConditionHpLow, 0, SkillResultChangePlane);
	if (hp < 1 && !skills.hasStarted(SkillResultChangePlane)) die();
	return damage;
}

void IhasHP::die() {
	if (_dead || revives) return;
	_dead = true;
	onDead();
}
