// What a script tells the stand-in server.
#pragma once

#include "StandIn.h"
#include "Words.h"

void tellServer(StandIn&, const Words& words);  // refuse 10571 1011
