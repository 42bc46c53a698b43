// Lets the player tick up to five items that are to feed a piece of equipment, ten to a page.
#pragma once

#include <vector>

#include "app/frame/LayerBase.h"

class Item;

class LayerAssemblyEquipUpgrade : public ScreenOf<LayerAssemblyEquipUpgrade, TypeLayerAssemblyEquipUpgrade> {
public:
	void initEnter(int equipmentId, std::vector<int> candidates, std::vector<int> ticked);  // item ids
	void refreshAssemblyList(int itemId);  // the player has locked or unlocked it

	void onEnter() override;

private:
	bool isTicked(int id) const;
	int pageCount() const;
	void makePages();  // as many as it takes
	List* page(int index) const;
	void showPage(int index, bool slides);
	void turn(int step);
	void fillCell(Layout& cell, const Item&);
	void fillValues(Layout& cell, const Item&);
	void toggle(int id);
	void showState();  // ticks, the sums and the automatic choice
	void showSums();
	void chooseAutomatically();
	void confirm();
	void leave();
	static void tellAbout(int id);

	Layout* _root = nullptr;
	Pages* _pages = nullptr;
	int _equipment = 0;
	std::vector<int> _candidates, _ticked;
	int _page = 0;
};

// The order of the candidates: experience materials first, and then what is worth more.
bool struct_cmp_by_type(const Item*, const Item*);
