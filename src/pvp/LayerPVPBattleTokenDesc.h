// Explains battle tokens. Uses the window of the skills.
#pragma once

#include "app/frame/LayerBase.h"

class LayerPVPBattleTokenDesc : public ScreenOf<LayerPVPBattleTokenDesc, TypeLayerPVPBattleTokenDesc> {
public:
	void onEnter() override;
};
