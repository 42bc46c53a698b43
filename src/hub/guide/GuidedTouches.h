// Lets the new player's guide decide which touches pass, while it shows a step.
#pragma once

#include "hub/guide/NewGuideManager.h"

struct GuidedTouches : Guide {
	bool running() override { return NewGuideManager::getNewGuideState() == GuideShowing; }
	bool mayTouch(Widget* widget) override { return NOTIFICATION_NEWGUIDEMGR::Notify(GuideMayTouch, widget, 0, false); }
	void clicked(Widget* widget) override { NOTIFICATION_NEWGUIDEMGR::Notify(GuideClicked, widget, 0, false); }
};
