// The player's items in pages: equipment, which he puts on here, resources, parts, and the chips of bosses. What he ticks is
// sold.
#pragma once

#include <set>

#include "app/frame/LayerBase.h"
#include "player/MgrItem.h"

class LayerBackpack : public ScreenOf<LayerBackpack, TypeLayerBackpack> {
public:
	// Opened hidden: the hangar says what fits, and lets it show itself.
	void setTabResourcesOnce(int slot) { _slot = slot; }  // of the hangar, from 1: only equipment for it
	void initEnter();

	void changeEquipLockStatue(const Item&);
	void msg_Resp_UseProp(int sold);  // 1: items were sold, 0: one was locked or unlocked
	void refresh();                   // items have gone
	void sendMsgSaleChoiceItem();     // asks to sell all that is ticked
	void onButtonCancel();            // nothing is sold after all

	void onEnter() override;
	void onExit() override;

private:
	enum TypeButtonState { nothing, equipment, resources, equipmentSale, resourcesSale, parts, pieces };

	// ---- pages
	void show(TypeButtonState);
	ItemPages itemsToShow() const;
	List* addPage(const char* like);
	void showTabs();
	void showValues();
	void turn(int step);
	void turned();
	List* page() const;  // the one that is seen; null when there is none
	void fillPage();
	void fillChips(List&, const Widget& row);
	void addIcon(Layout& row, const Item&);
	static void tellAbout(int itemId);
	void equip(int itemId);

	// ---- selling
	bool selling() const { return _view == equipmentSale || _view == resourcesSale; }
	void onButtonSale();
	void sellResources(bool);
	void offerTick(Layout& row);
	void tick(Layout& row, bool);
	void tickPage();
	void offerPage(bool toTick);

	Layout* _root = nullptr;
	Pages* _pages = nullptr;
	ItemPages _items;
	TypeButtonState _view = nothing;
	int _slot = 0;           // 0: all
	bool _equips = false;    // it has asked for that, and closes with the answer
	std::set<int> _ticked;   // item ids
	bool _ticksPage = true;  // the button for a whole page ticks it; else it clears it
};
