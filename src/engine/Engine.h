// The engine as the game sees it: one include, and its names without a prefix.
#pragma once

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Geometry.h"
#include "engine/core/Log.h"
#include "engine/core/Object.h"
#include "engine/core/Random.h"
#include "engine/core/Witness.h"
#include "engine/motion/Act.h"
#include "engine/motion/Ticker.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/stage/Art.h"
#include "engine/stage/Layer.h"
#include "engine/stage/Node.h"
#include "engine/stage/Particles.h"
#include "engine/stage/Picture.h"
#include "engine/stage/Stage.h"
#include "engine/system/Audio.h"
#include "engine/system/Files.h"
#include "engine/system/Notice.h"
#include "engine/system/Settings.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Scroll.h"
#include "engine/ui/Widgets.h"

using namespace eng;
