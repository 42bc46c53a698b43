// The player's VIP level and what it is worth. So far it only has its place.
#pragma once

#include "pvp/Tech_Effect.h"

class MgrVip {
public:
	// The value as the player's effects change it.
	int CalcEffect(int value, em_Effect_Comm) const { return value; }
};
