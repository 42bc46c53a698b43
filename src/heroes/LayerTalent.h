// The player's talents in two tabs. A touched row unfolds, and tells what the next level brings and needs.
#pragma once

#include "app/frame/LayerBase.h"
#include "net/messages/TalentRecords.h"

struct TalentData;

class LayerTalent : public ScreenOf<LayerTalent, TypeLayerTalent> {
public:
	void initPageView();  // shows the talents as they are now known

	void onEnter() override;
	void onExit() override;
	void onReturn() override { showTab(_tab); }

private:
	void showTab(int tab, MSG_REQ_POTENTIAL::Operation = MSG_REQ_POTENTIAL::query);
	void askForReset();
	void initItem(Layout& row, const TalentData&);
	void showNeeds(Layout& row, const TalentData&);
	void touched(int index);
	void hideShowItem(int index, bool show);  // a row that shows already is folded

	Layout* _root = nullptr;
	int _tab = 1;
	int _selected = -1;  // the row that was touched last; -1: none
};
