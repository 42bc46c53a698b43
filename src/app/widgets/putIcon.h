// Shows an icon of the content in a place of a layout, as large as the place. What was there goes. 0: nothing comes.
#pragma once

#include "engine/Engine.h"

void putIcon(int icon, Widget& place);
