// Tells about a material or a skill. So far it tells nothing.
#pragma once

#include "content/InfoItem.h"

struct InfoSkill;

class LayerMaterialInfo {
public:
	static void Show(const InfoItem&, bool /*leads to the stages that drop it*/) {}
	static void Show(const InfoSkill&, bool /*unlocked*/) {}
};
