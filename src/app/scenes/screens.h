// Which screens the scenes open on request. A new screen needs one line in screens.cpp.
#pragma once

#include <map>

#include "app/frame/LayerBase.h"

using ScreenTable = std::map<TypeLayer, LayerBase* (*)()>;  // each id with what creates its screen

extern const ScreenTable hubScreens, fightScreens;
