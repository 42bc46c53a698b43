// Lists all materials by their quality, and how many of each the player has.
#pragma once

#include "app/frame/LayerBase.h"

struct InfoItem;

class LayerMaterialDisplay : public ScreenOf<LayerMaterialDisplay, TypeLayerMaterialDisplay> {
public:
	void onEnter() override;

private:
	void refreshList(Layout& root);
	static void fill(Widget& templates, Layout& row, int place, const InfoItem&);
};
