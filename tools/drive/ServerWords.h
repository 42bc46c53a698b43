// What a script tells the stand-in server.
#pragma once

#include "StandIn.h"
#include "Words.h"

void tellServer(StandIn&, const Words& words);  // refuse 10571 1011

// player action 97, item 12 501002 level 20 group 0, stage 1001 stars 3 or city 12. A running game hears of it.
void setAtServer(StandIn&, const Words&);
