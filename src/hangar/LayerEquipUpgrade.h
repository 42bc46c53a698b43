// Raises the level of a piece of equipment by feeding it other items, five at a time.
#pragma once

#include <array>
#include <vector>

#include "app/frame/LayerBase.h"

class Item;

class LayerEquipUpgrade : public ScreenOf<LayerEquipUpgrade, TypeLayerEquipUpgrade> {
public:
	void fillPanelEquipInfo(int itemId);                 // shows this piece, and offers food for it
	void fillMaterialList(const std::vector<int>& ids);  // puts these into the slots, as many as it can use
	bool shows(int itemId) const { return _equipment == itemId; }

	// ---- what the server says
	void clearLastSelectedMaterail() {  // the food is accepted
		_chosen.clear();
		_eats = !_materials.empty();
	}
	void clearMaterialList();
	bool takeOutLost();            // food that has gone, or that the player has locked; false: there was none
	void changeLock(const Item&);  // of the piece, or of its food
	void updatePanelEquipInfo(int itemId, bool animateBar);
	void playPercentAnimation();  // the piece has risen
	void refresh() { fillPanelEquipInfo(_equipment); }
	void updateCostMoney();

	void onEnter() override;
	void onExit() override;
	void onReturn() override {
		if (feeds()) refresh();
	}

private:
	static constexpr int slots = 5;

	const Item* equipment() const;
	bool feeds() const;  // the food in the slots is under way, or eaten already
	bool ready() const { return _equipment && !feeds() && !_rising; }
	void bindButtons();
	void chooseFirst();
	int AutoFillMaterial();
	void showIcon(Layout& holder, const Item&);
	void setUpgradeUIShow(bool);
	void setUpgradeEquipInfo(const Item&, int gain);
	void setCostMoney(int cost);
	void setGainTotalExp(int gain);
	void showForce();
	void setAdvanceEquipHint();
	void pressUpgrade();
	void sendEquipmentUp();
	void openMaterialPicker();
	void runBar(float target);
	void endRise();
	Layout& slot(int index);

	Layout* _root = nullptr;
	int _equipment = 0;           // an item's id; 0: none is shown
	std::vector<int> _chosen;     // what the player, or the game for him, has picked
	std::vector<int> _materials;  // what lies in the slots
	bool _eats = false;           // the piece itself is still to change
	int _eaten = 0;               // slots whose items were fed last
	int _cost = 0;                // in gold
	int _levelBefore = 0;
	int _fullNeed = 0;  // experience up to the last level
	bool _rising = false;
	float _target = 0;  // of the bar, in percent, and 100 more for each level
	Skeleton* _glow = nullptr;
	std::array<Skeleton*, slots> _slotGlows{};
};
