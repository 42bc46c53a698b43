// Plays like somebody who touches everything and waits for nothing: finds what breaks when taps come at a bad moment.
#pragma once

#include "Game.h"

// For so many seconds of game time, or until the game has ended; the same seed does the same. With a screen's id it
// opens that one again and again. Throws when touches can reach no button any more.
void fumble(Game&, float seconds, unsigned seed, int screen = 0);
