// What an item, or a plane group's items together, add to a plane in a fight: hit points, attack, defence, critical hits
// and toughness.
#pragma once

#include <algorithm>
#include <limits>
#include <map>

#include "player/Tech_Effect.h"

struct FightProperty {
	void Add(const FightProperty& other) {
		for (const em_Effect_Comm effect : {EffectAttack, EffectCrit, EffectDefense, EffectHp, EffectToughness}) {
			own[effect] = sum(own[effect], value(other.own, effect));
			total[effect] = sum(total[effect], value(other.total, effect));
		}
	}

	std::map<em_Effect_Comm, int> own;    // the items' own values
	std::map<em_Effect_Comm, int> total;  // with the god's share and the player's effects

	static int value(const std::map<em_Effect_Comm, int>& values, em_Effect_Comm effect) {
		const auto found = values.find(effect);
		return found == values.end() ? 0 : found->second;
	}

private:
	static int sum(long long a, long long b) {  // the server says how strong a god is, and may say anything
		constexpr std::numeric_limits<int> limits;
		return static_cast<int>(std::clamp<long long>(a + b, limits.min(), limits.max()));
	}
};
