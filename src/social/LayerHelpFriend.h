// Shows the friends who have helped the player. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerHelpFriend : public ScreenOf<LayerHelpFriend, TypeLayerHelpFriend> {
public:
	void initContent(int /*wages*/) {}
};
