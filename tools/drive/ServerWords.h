// What a script tells the stand-in server, and asks about what reached it.
#pragma once

#include <string>
#include <vector>

#include "StandIn.h"

void tellServer(StandIn&, const std::vector<std::string>& words);  // refuse 10571 1011
// Whether a request fits: its id, then pairs such as "size 17" and "u8@16 1".
bool fits(const std::string& request, const std::vector<std::string>& words);
