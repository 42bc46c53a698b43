// A skill of a boss. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"
#include "pvp/MgrPVPBoss.h"

class LayerPVPBossSkillDetail : public ScreenOf<LayerPVPBossSkillDetail, TypeLayerPVPBossSkillDetail> {
public:
	void refreshSkill(const InfoPVPBossSkill&) {}
};
