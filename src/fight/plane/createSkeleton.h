// The skeletons that a plane shows beside its own: shields, glows, marks. Null when the content lacks one.
#pragma once

#include "engine/Engine.h"

Skeleton* createSkeleton(int animation);
Skeleton* createEffectSkeleton(int effect);
