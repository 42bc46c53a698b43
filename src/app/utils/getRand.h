// Random whole numbers. Fights depend on the ranges, and on which of the two generators a caller draws from.
#pragma once

// The game's own generator, seeded from the clock at its first use.
int getRand(int n, bool reseed = false);  // 0 .. n - 1; 0 for 0
int getRandRge(int low, int high);        // low .. high - 1; 0 when that range is empty

// The engine's generator, seeded at the start of the game.
int getRangRandom(int low, int high);  // low .. high; 0 when high < low
