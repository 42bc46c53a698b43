// Presents a god's skill in a fight. It isn't here yet: no scene opens it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerGodSkillEffect : public ScreenOf<LayerGodSkillEffect, TypeLayerGodSkillEffect> {
public:
	void showGodSkillNormal(int, int /*name*/) {}  // a banner, while the fight goes on
};
