// For what flies through its targets, or rests on them: it hits another one at once, and the same one only from time to
// time.
#pragma once

#include "app/utils/IntervalTimer.h"
#include "entities/IhasId.h"
#include "entities/IhasImpactZone.h"

class HitPace {
public:
	bool counts(const IhasImpactZone& target, float dt) {
		const auto* hit = dynamic_cast<const IhasId*>(&target);
		const bool due = _timer.isTime(dt);
		if (hit && hit->id == _last && !due) return false;
		_last = hit ? hit->id : 0;
		return true;
	}

private:
	IntervalTimer _timer{0.4f};
	int _last = 0;
};
