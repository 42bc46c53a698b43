// Rewards in the slots of a layout. A touch on one tells more about the item.
#pragma once

#include <string>

#include "engine/Engine.h"
#include "hub/stages/MgrTollgate.h"

struct InfoItem;

void showReward(Widget& slot, const InfoItem*, int level = 1);  // null: the slot is hidden
// Fills the slots whose names end in their numbers, from `first` on.
void showDrops(Layout& panel, const std::string& slot, int first, int slots, const DataCombatSettle::Drops&);
