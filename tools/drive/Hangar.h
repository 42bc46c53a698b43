// What a player does between two flights with what he has won, by the requests of the game's own screens.
#pragma once

#include "Game.h"

// Wears the best part of each kind, lifts it to the next tier when he can pay for it, feeds cells and old parts to the
// weakest one, and lets his first god fly along.
void spendGains(Game&);
std::string wornBy(const Player&);  // types and levels of his first plane's parts
