// How the rows of a list come in from the right, one after the other, and go out there again.
#pragma once

#include "engine/Engine.h"

// The first one takes so many seconds, each further one a little more. What was hidden is shown.
void slideIn(List&, float first = 0.1f);
float slideOut(List&);  // the seconds until the last one has gone
// The last one goes first. The seconds until only so many are left, for which nobody waits.
float slideOutFromBelow(List&, int left);
