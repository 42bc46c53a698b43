// What a boss is, in brief. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerPVPBossDetail : public ScreenOf<LayerPVPBossDetail, TypeLayerPVPBossDetail> {
public:
	void doRefresh() {}
};
