// A boss of the player, to be raised. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerPVPBossInfo : public ScreenOf<LayerPVPBossInfo, TypeLayerPVPBossInfo> {
public:
	void doRefresh() {}
	void playAniBossLvlUp() {}
	void playAniBossAdvance() {}
};
