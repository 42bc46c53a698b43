// The VIP levels, and what the player's own is worth. So far it only knows the levels and the player's effects.
#pragma once

#include <string>

#include "player/Tech_Effect.h"

// A VIP level. All zeros and empty when there is none.
struct InfoVipItem {
	int id = 0;  // the level
	int name_id = 0;
	int need_points = 0;  // that must have been paid
	std::string prize, note;
	int icon = 0, badge_icon = 0;  // the small one stands beside names
	std::string power;
};

class MgrVip {
public:
	InfoVipItem queryInfoVipItem(int level) const;
	int getVipMaxLevel() const;

	// The value as the player's effects change it.
	int CalcEffect(int value, em_Effect_Comm) const;
	int getVipPower(em_Effect_Comm) const;  // the effect's own value
	// The value, and with an effect what that adds to it: "120+12".
	std::string withBonus(int value, em_Effect_Comm, const char* pattern = "%d+%d") const;
};
