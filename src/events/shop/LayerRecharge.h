// Praises a purchase of diamonds, and the god who is for sale then.
#pragma once

#include "app/frame/LayerBase.h"

class LayerRecharge : public ScreenOf<LayerRecharge, TypeLayerRecharge> {
public:
	void setSkill(bool shown);  // what the god can do

	void onEnter() override;

private:
	Layout* _root = nullptr;
};
