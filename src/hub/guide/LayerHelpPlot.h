// A help talk: somebody explains something, and the player answers, in turn at the top and at the bottom. It runs by
// itself, and a touch goes on to the next line. Where something can be exchanged, each line waits for a touch.
#pragma once

#include <array>
#include <vector>

#include "app/frame/LayerBase.h"
#include "hub/guide/MgrPlot.h"
#include "hub/guide/Speech.h"
#include "hub/guide/Typewriter.h"

class LayerHelpPlot : public ScreenOf<LayerHelpPlot, TypeLayerHelpPlot> {
public:
	// A talk by its number. An exchange of 1 or more is what the lines with an option offer.
	void onShow(int helpId, int exchangeId);
	void onClickNextStep();

	void onEnter() override;
	void onExit() override;

private:
	void addCloseButton();
	void click(const Speech&);
	void introduce();
	void begin();
	void type(float dt);
	void closeSoon();
	bool isOver() const { return _line >= _lines.size(); }
	Speech& speech() { return _speeches[_line % 2]; }

	Layout* _root = nullptr;
	std::array<Speech, 2> _speeches;
	std::vector<InfoPlotHelp> _lines;
	std::size_t _line = 0;  // being typed or, after a pause, the next one
	Typewriter _typing;
	float _pause = 0;  // seconds until the next line begins
	int _exchange = 0;
	std::int64_t _clicked = 0;  // when the last click counted
};
