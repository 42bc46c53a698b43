// The colours of texts by how far something has advanced.
#pragma once

#include "engine/core/Geometry.h"

struct DLColorUtil {
	static constexpr eng::RGBA RED{255, 0, 0}, ORANGE{248, 100, 1}, PURPLE{137, 3, 255}, BLUE{14, 86, 232},
	    GREEN{10, 231, 136}, WHITE{255, 255, 255};

	static constexpr eng::RGBA getColorByAdvanceLevel(int level) {
		constexpr eng::RGBA colours[] = {GREEN, BLUE, PURPLE, ORANGE};
		return level >= 2 && level <= 5 ? colours[level - 2] : WHITE;
	}
};
