// What the player owns, by the game and by the server.
#pragma once

#include <string>

struct Player;

std::string differences(const Player& atServer);  // "gold 90/100": the game's and the server's; empty: they agree
