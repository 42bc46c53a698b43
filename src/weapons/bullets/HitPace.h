// For what flies through its targets, or rests on them: it hits each at once, and again only from time to time.
#pragma once

#include <map>

#include "app/utils/IntervalTimer.h"
#include "entities/IhasId.h"
#include "entities/IhasImpactZone.h"

class HitPace {
public:
	bool counts(const IhasImpactZone& target, float dt) {
		const auto* hit = dynamic_cast<const IhasId*>(&target);
		const auto [timer, isNew] = _timers.try_emplace(hit ? hit->id : 0, 0.4f);
		return timer->second.isTime(dt) || isNew;
	}

private:
	std::map<int, IntervalTimer> _timers;  // by the target's id
};
