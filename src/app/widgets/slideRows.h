// How the rows of a list come in from the right, one after the other, and go out there again.
#pragma once

#include "engine/Engine.h"

void slideIn(List&);
float slideOut(List&);  // the seconds until the last one has gone
