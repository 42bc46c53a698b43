// What a skill of a boss does. One of the player's own bosses can learn it better here.
#pragma once

#include "app/frame/LayerBase.h"

struct InfoPVPBossSkill;

class LayerPVPBossSkillDetail : public ScreenOf<LayerPVPBossSkillDetail, TypeLayerPVPBossSkillDetail> {
public:
	void renderBossSkill(int bossId, const InfoPVPBossSkill&, bool mayChange);
	void answered(const InfoPVPBossSkill*);  // what it has become; null: it stays as it was
	void doRefresh();                        // the player's bosses have changed

	void onEnter() override;
	void onReturn() override { closeScreen(ID); }  // what it shows may have changed meanwhile

private:
	void refreshSkill(const InfoPVPBossSkill&);
	void change();

	Layout* _root = nullptr;
	int _boss = 0;        // the player's own, whose skill can be changed; 0: it can't
	int _slot = 0;        // of his skills
	bool _asked = false;  // what comes unasked is about a skill that the player has left
};
