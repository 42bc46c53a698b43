// Which screens the scenes open on request. A new screen needs one line in screens.cpp.
#pragma once

#include "app/frame/LayerBase.h"

// The screen, not yet on stage; null when it fails. known: false for an id that the scene doesn't open.
LayerBase* createHubScreen(TypeLayer, bool& known);
LayerBase* createFightScreen(TypeLayer, bool& known);
bool isHubScreen(TypeLayer);
