// The hub's busy sign. It stands there all the time; whoever waits shows it and hides it again. It keeps all touches
// away, so it goes by itself when what it waits for doesn't come.
#pragma once

#include "app/frame/LayerBase.h"

class LayerBusy : public ScreenOf<LayerBusy, TypeLayerBusy> {
public:
	static constexpr float forResult = 15, forAnswer = 10;  // seconds

	static void show(bool, float patience = forResult);  // where the running scene has one

	void onEnter() override;
	void update(float dt) override;
	void onReturn() override { visible = false; }

private:
	float _left = 0;
};
