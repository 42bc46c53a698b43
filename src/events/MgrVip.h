// The player's VIP level and what it is worth. So far it only knows the player's effects.
#pragma once

#include <string>

#include "player/Tech_Effect.h"

class MgrVip {
public:
	// The value as the player's effects change it.
	int CalcEffect(int value, em_Effect_Comm) const;
	int getVipPower(em_Effect_Comm) const;  // the effect's own value
	// The value, and with an effect what that adds to it: "120+12".
	std::string withBonus(int value, em_Effect_Comm, const char* pattern = "%d+%d") const;
};
