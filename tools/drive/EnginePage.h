// A page of the tool's own that shows everything the engine can do: `start page`.
#pragma once

#include <memory>

#include "engine/Engine.h"

std::unique_ptr<App> enginePage();
