// Tells about a material or a skill. So far it tells nothing.
#pragma once

#include "content/InfoItem.h"

class LayerMaterialInfo {
public:
	static void Show(const InfoItem&, bool /*leads to the stages that drop it*/) {}
};
