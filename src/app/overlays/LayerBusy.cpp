#include "app/overlays/LayerBusy.h"

void LayerBusy::onEnter() {
	LayerBase::onEnter();
	addLayout("UI_Busy.json")->play("Stand");
}
