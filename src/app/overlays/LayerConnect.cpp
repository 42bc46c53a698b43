#include "app/overlays/LayerConnect.h"

void LayerConnect::onEnter() {
	LayerBase::onEnter();
	Layout* root = addLayout("UI_Busy.json");
	root->opacity = 200;
	root->play("Stand");
	touch(true);
	initStaue();
}

void LayerConnect::initStaue() {
	stopActions();
	after(2, [this] { closeUI(); });
}

void LayerConnect::closeUI() {
	stopActions();
	closeScreen(id());
}
