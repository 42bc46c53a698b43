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
			add(own[effect], value(other.own, effect));
			add(total[effect], value(other.total, effect));
		}
	}

	std::map<em_Effect_Comm, int> own;    // the items' own values
	std::map<em_Effect_Comm, int> total;  // with the god's share and the player's effects

	static int value(const std::map<em_Effect_Comm, int>& values, em_Effect_Comm effect) {
		const auto found = values.find(effect);
		return found == values.end() ? 0 : found->second;
	}

private:
	static void add(int& sum, int more) {  // at most what an int holds: damaged records bring any numbers
		constexpr std::numeric_limits<int> limits;
		sum = static_cast<int>(std::clamp<long long>(1LL * sum + more, limits.min(), limits.max()));
	}
};
