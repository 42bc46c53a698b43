// Lets the player choose the equipment to raise or to advance, by the slots of a plane and ten to a page.
#pragma once

#include "app/frame/LayerBase.h"
#include "app/utils/ToggleButtonGroupUtils.h"
#include "player/MgrItem.h"

class LayerAssemblyBackPack : public ScreenOf<LayerAssemblyBackPack, TypeLayerAssemblyBackPack> {
public:
	enum Mode { none = -1, upgrade, advance };  // who asks, and gets the item

	void doShow(Mode);
	void doHide() { closeNextTime(); }
	static void select(int itemId) { _itemSelect = itemId; }  // ticked the next time; 0: none
	void changeLock(const Item&);                             // the player has locked or unlocked it

	void onEnter() override;

private:
	void chooseTab(int tab);
	void fillPages();
	void showPage(int index);
	void turn(int step);
	void fillCell(Layout& cell, const Item&);
	void conditionTips(Layout& cell, const Item&) const;
	void setAdvanceHint();
	ItemPages listOf(EquipType) const;
	void choose(int id);

	// Kept from one opening to the next.
	static inline int _curSelType = 0;
	static inline int _itemSelect = 0;

	Layout* _root = nullptr;
	::Pages* _pages = nullptr;
	ToggleButtonGroupUtils _tabs;
	Mode _mode = none;
	ItemPages _items;
};

// The order of the list: first what can be advanced, then what flies, then what is better.
bool FunOrderByAdvanceItem(const Item*, const Item*);
