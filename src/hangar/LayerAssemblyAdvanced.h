// Turns a piece of equipment into the next tier of its series, for gold and materials. The arrows lead through all tiers,
// also those that the player doesn't own.
#pragma once

#include <array>
#include <vector>

#include "app/frame/LayerBase.h"
#include "content/InfoItem.h"

class Item;
struct InfoItemAddvance;

class LayerAssemblyAdvanced : public ScreenOf<LayerAssemblyAdvanced, TypeLayerAssemblyAdvanced> {
public:
	void initEnter() { visible = true; }
	void setItemData(int itemId);             // the player's
	void setItemData2(const InfoItem& type);  // which he doesn't own

	bool shows(int itemId) const { return _item == itemId; }

	// ---- what the server says
	void updatePanelEquipInfo(int itemId);  // it has become the next tier
	void refresh() { setItemData(_item); }
	void updateCostMoney();
	void completeClickAni();

	void onEnter() override;
	void onExit() override;
	void onReturn() override { completeClickAni(); }

private:
	static constexpr int slots = 5;
	static const InfoItemAddvance* rowOf(int typeId);
	static const InfoItem* nextOf(int typeId);

	void bindButtons();
	void show(const InfoItem& type, int level, int nextLevel);
	void showLast(const InfoItem& type, int level);
	void showValues(const char* panel, const InfoItem&, int level);
	void setAssemblyImage(int place, const InfoItem&, bool locked, bool owned);
	void setImageMaterial();
	void showMaterial(int slot, const InfoItem&, bool missing);
	void UpdateForceValue();
	void showTier(int typeId);
	void onTouchLayout(int slot);
	void sendAdvancedMsg();
	Layout& slot(int index);

	Layout* _root = nullptr;
	int _item = 0;                            // the piece that is shown; 0: the player owns none
	int _type = 0;                            // its type; 0: nothing is shown yet
	std::vector<int> _materials;              // items that it will cost
	std::array<int, slots> _shownMaterial{};  // in each slot; 0: what lies there is missing
	bool _missing = false;
	int _cost = 0;
	Skeleton* _glow = nullptr;
	std::array<Skeleton*, slots> _slotGlows{};
};

// The best copy of a tier first.
bool FunOrderByAutoSelectItem(const Item*, const Item*);
