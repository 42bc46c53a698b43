// Tells about a boss's chip, and leads to the raids in which it can be won.
#pragma once

#include "app/frame/LayerBase.h"

struct InfoItem;

class LayerPVPBossAdvComps : public ScreenOf<LayerPVPBossAdvComps, TypeLayerPVPBossAdvComps> {
public:
	void renderChip(const InfoItem&);

	void onEnter() override;

private:
	Layout* _root = nullptr;
};
