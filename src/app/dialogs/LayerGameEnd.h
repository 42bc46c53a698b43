// Asks whether to leave the game, when the back key finds nothing else to close. Whoever leaves with action points
// missing is called back once they are full.
#pragma once

#include "app/frame/LayerBase.h"

class LayerGameEnd : public ScreenOf<LayerGameEnd, TypeLayerGameEnd> {
public:
	void onEnter() override;

private:
	void answer(bool quits);  // the last answer counts until the box has gone
	void quit();

	Layout* _root = nullptr;
};
