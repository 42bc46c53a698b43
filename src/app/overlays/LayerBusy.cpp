#include "app/overlays/LayerBusy.h"

void LayerBusy::show(bool show) {
	if (LayerBase* busy = findScreen(ID)) busy->visible = show;
}

void LayerBusy::onEnter() {
	LayerBase::onEnter();
	addLayout("UI_Busy.json")->play("Stand");
	updateOn(true);
}

void LayerBusy::update(float dt) {
	LayerBase::update(dt);
	constexpr float patience = 15;
	_shownFor = visible ? _shownFor + dt : 0;
	if (_shownFor > patience) visible = false;
}
