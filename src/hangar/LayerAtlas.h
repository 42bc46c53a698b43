// The handbook: all series of equipment by their slots, and which of them the player has collected whole.
#pragma once

#include <map>
#include <vector>

#include "app/frame/LayerBase.h"
#include "app/utils/ToggleButtonGroupUtils.h"
#include "player/ItemTables.h"

using EquipSeries = std::map<int, const InfoItem*>;  // its tiers by their types

class LayerAtlas : public ScreenOf<LayerAtlas, TypeLayerAtlas> {
public:
	void RespAtlas();  // the server has said what the player has owned

	void onEnter() override;
	void onExit() override;
	void onReturn() override;

private:
	void showSlot(EquipType);
	void fillCell(Layout& cell, const InfoItem& top);
	void onSelectItemEvent();

	Layout* _root = nullptr;
	List* _list = nullptr;
	ToggleButtonGroupUtils _tabs;
	std::vector<EquipSeries> _series;  // as they stand in the list
	int _selected = -1;
};

// What both screens of the handbook say about a type at its last level.
std::string attackOf(const InfoItem&);
std::string scoreOf(const InfoItem&);
