// The result of a fight on the stage map: a victory, a defeat, or a sweep, with all that it has brought.
#pragma once

#include "engine/Engine.h"
#include "hub/stages/MgrTollgate.h"

class LayerTollgateCombatSettle {
public:
	void init(Layout& map);

	void show(const DataCombatSettle&);
	void hide();

private:
	void showVictory(Layout& panel, const DataCombatSettle&);
	void showSweep(Layout& panel, const DataCombatSettle&);
	void onAdvance();

	Layout* _map = nullptr;
};
