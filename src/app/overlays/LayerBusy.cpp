#include "app/overlays/LayerBusy.h"

void LayerBusy::onEnter() {
	LayerBase::onEnter();
	addLayout("UI_Busy.json")->play("Stand");
}

void LayerBusy::show(bool show) {
	if (LayerBase* busy = findScreen(ID)) busy->visible = show;
}
