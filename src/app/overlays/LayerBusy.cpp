#include "app/overlays/LayerBusy.h"

void LayerBusy::show(bool show, float patience) {
	auto* busy = findScreen<LayerBusy>();
	if (!busy) return;
	busy->visible = show;
	busy->_patience = patience;
	busy->_shownFor = 0;
}

void LayerBusy::onEnter() {
	LayerBase::onEnter();
	addLayout("UI_Busy.json")->play("Stand");
	updateOn(true);
}

void LayerBusy::update(float dt) {
	LayerBase::update(dt);
	_shownFor = visible ? _shownFor + dt : 0;
	if (_shownFor > _patience) visible = false;
}
