// The arrow that points at what the player may press.
#pragma once

#include "engine/Engine.h"

// Shows it with its tip at a place of the node, or takes it away. It doesn't begin anew while it shows.
void pointAt(Node&, Vec2 place, bool on);
