// All of the player's bosses, the strongest first, with those that he lacks below them; and, in another tab, his chips.
#pragma once

#include "app/frame/LayerBase.h"

struct DataPVPBoss;
struct InfoPVPBoss;

class LayerPVPBossList : public ScreenOf<LayerPVPBossList, TypeLayerPVPBossList> {
public:
	void renderBossList();  // anew; the screen stays hidden until the first time

	void onEnter() override;

private:
	enum Tab { bosses, chips };

	void switchPage(Tab);
	void addOwned(const DataPVPBoss&);
	void addMissing(const InfoPVPBoss&);
	void showBoss(Layout& row, const InfoPVPBoss&);
	void touchOwned(Layout& row, int id, TouchEventType);

	void renderChipList();
	void addChip(List& page, int id, int count);
	void turn(int step);
	void showPageNumber();

	Layout* _root = nullptr;
	List* _list = nullptr;    // of bosses
	Pages* _pages = nullptr;  // of chips
	Tab _tab = bosses;
};
