// The player's table of effect values: the sums of all that talents, techs and privileges change about the player's
// numbers. The server adds them up; whoever shows or uses such a number passes it through here.
#pragma once

#include <cstdint>

enum em_Effect_Comm : int {
	EffectMaxAction = 1,
	EffectBombRest = 2,
	EffectRevivals = 3,
	EffectBuyAction = 6,
	EffectGetAction = 7,
	EffectAssGold = 9,
	EffectBackPack = 11,
	EffectHp = 15,
	EffectAttack = 16,
	EffectDefense = 17,
	EffectCrit = 18,
	EffectToughness = 19,
	EffectEndlessGold = 20,
	EffectExperience = 21,
	EffectEngineers = 26,
	EffectEndlessScore = 39,
	EffectBossCost = 40,
	EffectProduction = 41,
	EffectEnergyStore = 42,
	EffectSprints = 45,
	EffectDeadSprints = 46,
};

// As the server sends it, in one piece.
struct Tech_Effect {
	int CalcEffect(int base, em_Effect_Comm) const;  // the number with its effect; unchanged without one
	int GetValue(em_Effect_Comm effect) const {
		const int place = placeOf(effect);
		return place < 0 ? 0 : values[place];
	}
	void add(em_Effect_Comm effect, int value) {
		const int place = placeOf(effect);
		if (place >= 0) values[place] = static_cast<std::int16_t>(values[place] + value);
	}
	static int placeOf(em_Effect_Comm effect) {  // among the values; -1: it has none
		if (effect >= 1 && effect <= 28) return effect - 1;
		return effect >= 31 && effect <= 47 ? effect - 3 : -1;
	}

	std::int16_t values[45] = {};  // of the effects 1 to 28 and 31 to 47
};
static_assert(sizeof(Tech_Effect) == 90);
