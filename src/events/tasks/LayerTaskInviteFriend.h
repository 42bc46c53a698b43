// The panel of the task screen where the player enters the code of another player, who has invited him.
#pragma once

#include "engine/Engine.h"

class LayerTaskInviteFriend {
public:
	void init(Layout& root);
	void onShow();

private:
	void postFirendInvite();
	void onHide();

	Layout *_root = nullptr, *_panel = nullptr;
	Input* _code = nullptr;
};
