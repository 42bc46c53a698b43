// The picture of the guide's step over all screens: a pilot who speaks, and an arrow that follows the widget to be
// touched. Which touches pass is the guide's own business.
#pragma once

#include <array>

#include "app/frame/LayerBase.h"

struct GuideStep;

class LayerNewGuide : public ScreenOf<LayerNewGuide, TypeLayerNewGuide> {
public:
	void doShowStep(const GuideStep&);

	void onEnter() override;
	void update(float dt) override;

private:
	void addTip();
	void addSkipButton();
	void showPilot(const GuideStep&);
	void followTarget();

	Layout* _anywhere = nullptr;  // takes the touch that may fall anywhere
	Skeleton* _arrow = nullptr;
	Skeleton* _pilot = nullptr;
	Clip* _aboveWords = nullptr;  // where she shows
	Image* _shade = nullptr;      // behind the pilot, along the lower edge
	Image* _box = nullptr;        // around what she says
	TextBox* _text = nullptr;
	Picture* _goOn = nullptr;  // the sign in the box, where a touch anywhere goes on
	Vec2 _arrowOffset;
	float _shownFor = 0;
};
