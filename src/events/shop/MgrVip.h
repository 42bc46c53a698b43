// The VIP levels, and what the player's own is worth.
#pragma once

#include <string>
#include <vector>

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

// What a level brings once, and what it is worth from then on.
struct InfoVipPrizeItem {
	int kind = 0, item_id = 0, count = 0;
};
struct InfoVipPowerItem {
	int id = 0, value = 0;
	int icon = 0, text_id = 0;  // the text takes the value
};

class MgrVip {
public:
	InfoVipItem queryInfoVipItem(int level) const;
	// Entries joined by "|", their numbers by ","; one that lacks a number is left out.
	static std::vector<InfoVipPrizeItem> parsePrize(const std::string&);
	static std::vector<InfoVipPowerItem> parsePower(const std::string&);
	int getVipMaxLevel() const;

	// The value as the player's effects change it.
	int CalcEffect(int value, em_Effect_Comm) const;
	int getVipPower(em_Effect_Comm) const;  // the effect's own value
	// The value, and with an effect what that adds to it: "120+12".
	std::string withBonus(int value, em_Effect_Comm, const char* pattern = "%d+%d") const;
};
