// Makes the standard icon of an item, the same on every screen: its picture in the frame of its quality, with badge,
// count and lock.
#pragma once

#include <string>

#include "engine/Engine.h"

class IconCreator {
public:
	// The frame follows the quality, from 0, white, to 4, orange; the rarity changes nothing. Add-on 1 to 3 shows a
	// badge, 0 none. A count below 0 isn't shown. There are icons of size 84. Count and badge bring their shadow along;
	// `shadow` asks for it without them.
	static Layout* create(const std::string& icon, int rarity, int quality, int addOn, int count, bool locked, int size,
	                      bool shadow);
	static void dropTemplates();  // at the end of the game

private:
	static inline Ptr<Layout> _templates;  // loaded for the first icon, and only copied from
};
