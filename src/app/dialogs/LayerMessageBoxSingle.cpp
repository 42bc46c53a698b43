#include "app/dialogs/LayerMessageBoxSingle.h"

void LayerMessageBoxSingle::onEnter() {
	DialogBox::onEnter();
	_root = addLayout("UI_MessageConfirm_2.json");
	for (const char* button : {"Panel_Button>Button_Confirm", "Panel_Button>Button_Close"})
		_root->ui<Button>(button).onClick([this] { press(); });
	comeIn();
}

void LayerMessageBoxSingle::endGameWith(const std::string& text) {
	SceneRoot* scene = Stage::get()->running();
	LayerMessageBoxSingle* box = scene ? create() : nullptr;
	if (!box) return;
	scene->add(box, 1000);
	box->endsGame = true;
	box->setContent(text);
}

void LayerMessageBoxSingle::setContent(const std::string& text) {
	refilled();
	_root->ui<TextBox>("Label_Confirm").set(text);
}

void LayerMessageBoxSingle::press() {
	if (endsGame) return onMenuClose(this);
	goOut();
}
