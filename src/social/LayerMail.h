// The mail screen. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerMail : public ScreenOf<LayerMail, TypeLayerMail> {
public:
	void loadListView(int /*kind*/) {}
	void refreshContent() {}
	void doPlayVoiceAction(bool /*on*/) {}  // a voice is being played
};
