// Puts the sign into a speaker's box that says: a touch anywhere goes on. Null without its picture.
#pragma once

#include "engine/Engine.h"

Picture* addGoOnSign(Node& box);
