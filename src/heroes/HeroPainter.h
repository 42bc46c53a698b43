// Fills the widgets of the gods' screen: a god's card, values and skills, what his next level, grade and star cost, and the
// rows of the two lists.
#pragma once

#include "engine/Engine.h"
#include "player/Item_Hero.h"

struct InfoItem;

class HeroPainter {
public:
	enum Panel { levelAndGrade = 0, starAndReturn = 1 };

	void take(Layout& root) { _root = &root; }

	void PaintHero(const Item_Hero&);
	void SetFuncPanel(const Item_Hero&, Panel);
	void fillGod(Layout& row, const Item_Hero&);
	void fillChip(Layout& row, const Item_Clip& type);
	void fillReturn(const Item_Hero&);  // what he would bring

private:
	void paintCard(const Item_Hero&);
	void PaintSingleComponent(Widget& place, int itemType, bool held);
	void PaintSkillComponent(Widget& place, const Item_Hero&, int slot);
	Layout* initIconQulity(int quality, int icon);  // from 0, white, to 4, orange

	Layout* _root = nullptr;
};

void showChipSource(int itemType);  // where chips of this type are won
