#include "app/overlays/LayerBusy.h"

void LayerBusy::show(bool show, float patience) {
	auto* busy = findScreen<LayerBusy>();
	if (!busy) return;
	busy->visible = show;
	busy->_left = patience;
}

void LayerBusy::onEnter() {
	LayerBase::onEnter();
	addLayout("UI_Busy.json")->play("Stand");
	updateOn(true);
}

void LayerBusy::update(float dt) {
	LayerBase::update(dt);
	_left -= dt;
	if (_left < 0) visible = false;
}
