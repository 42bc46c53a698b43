// The friends who have helped the player, what each has done, and what all of it has brought him.
#pragma once

#include "app/frame/LayerBase.h"

class LayerHelpFriend : public ScreenOf<LayerHelpFriend, TypeLayerHelpFriend> {
public:
	void initContent(int wages);  // with the helpers that MgrMail knows

	void onEnter() override;
	void onExit() override;

private:
	Layout* _root = nullptr;
};
