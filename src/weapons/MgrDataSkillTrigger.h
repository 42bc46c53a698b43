// The skills that wait for something to happen in a fight. So far there are none.
#pragma once

enum SkillConditionsType : int { SkillConditionFullHp = 15 };

class MgrDataSkillTrigger {
public:
	// Not 0 when a skill that starts gives that result.
	int doTrigger(SkillConditionsType, int /*value*/, int /*result*/) { return 0; }
};
