// Plays like somebody who touches everything and waits for nothing: finds what breaks when taps come at a bad moment.
#pragma once

#include "Game.h"

// For so many seconds of game time, or until the game has ended; the same seed does the same.
void fumble(Game&, float seconds, unsigned seed);
