// What a skill of a boss does. One of the player's own bosses can learn it better here.
#pragma once

#include "app/frame/LayerBase.h"

struct InfoPVPBossSkill;

class LayerPVPBossSkillDetail : public ScreenOf<LayerPVPBossSkillDetail, TypeLayerPVPBossSkillDetail> {
public:
	void renderBossSkill(int bossId, const InfoPVPBossSkill&, bool mayChange);
	void refreshSkill(const InfoPVPBossSkill&);  // of the same boss

	void onEnter() override;

private:
	void change();

	Layout* _root = nullptr;
	int _boss = 0, _skill = 0;  // their ids
};
