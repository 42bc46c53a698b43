// Presents a god's skill in a fight: by a banner with its name, or by a card that fills the screen. The fight waits for the
// card, and then the skill starts.
#pragma once

#include "app/scenes/SceneFight.h"

class DataSkill;

class LayerGodSkillEffect : public ScreenOf<LayerGodSkillEffect, TypeLayerGodSkillEffect> {
public:
	void showGodSkillNormal(int, int name);  // a string id
	void showGodSkillSuper(int god, int name);

	void setDataSkillCur(const DataSkill*);  // starts at the end of the next card; null: none does
	DataSkill* getDataSkillCur() const;      // null also when it has gone

	void onEnter() override;

private:
	void addCard(Layout& root, int god);
	void finishCard();

	Layout* _banner = nullptr;
	Hold _card;  // while one shows
	int _skill = -1;
};
