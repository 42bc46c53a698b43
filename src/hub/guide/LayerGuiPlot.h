// The story told during a fight, line by line, by two people who speak in turn at the top and at the bottom. A touch goes
// on to the next line. It stands hidden in every fight.
#pragma once

#include <array>
#include <functional>

#include "app/frame/LayerBase.h"
#include "app/utils/IntervalTimer.h"
#include "hub/guide/MgrPlot.h"
#include "hub/guide/Speech.h"
#include "hub/guide/Typewriter.h"

class LayerGuiPlot : public ScreenOf<LayerGuiPlot, TypeLayerGuiPlot> {
public:
	// Tells a part, a TypePlotStage, of the stage being fought, and calls back when all has been said: at once where there
	// is nothing to say. Only the campaign's stages have a story, and whoever has passed one knows it.
	void doPlot(int part, const std::function<void()>& done);
	void doNextPlot();

	void onEnter() override;
	void update(float dt) override;

private:
	void reset();
	const InfoPlot* nextLine();
	void say(const InfoPlot&);
	void leave();
	void end();

	Layout* _root = nullptr;
	std::array<Speech, 2> _speeches;
	Typewriter _typing;
	IntervalTimer _reading{3};  // until the next line comes by itself
	int _part = 0;
	int _line = -1;         // of the part; -1: none yet
	bool _leaving = false;  // all has been said
	std::function<void()> _done;
};
