// For what the player can't pay.
#pragma once

void offerEnergy(int needed);  // says how much is missing, and leads to the shop's energy
void offerGold();
