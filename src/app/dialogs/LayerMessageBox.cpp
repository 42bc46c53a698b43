#include "app/dialogs/LayerMessageBox.h"

#include <utility>

void LayerMessageBox::onEnter() {
	DialogBox::onEnter();
	_root = addLayout("UI_MessageConfirm.json");
	_confirmX = _root->ui<Button>("Panel_Button>Button_Confirm").pos.x;
	_root->ui<Button>("Panel_Button>Button_Confirm").onClick([this] { answer(_confirm); });
	_root->ui<Button>("Panel_Button>Button_Cancel").onClick([this] { answer(_cancel); });
	_root->ui<Button>("Panel_Button>Button_Close").onClick([this] { answer({}); });
	comeIn();
}

void LayerMessageBox::setContent(const std::string& text) {
	refilled();
	_confirm = _cancel = {};  // whoever asked before gets no answer to this question
	_root->ui<TextBox>("Label_Confirm").set(text);
}

void LayerMessageBox::Init(const std::string& text, std::function<void()> confirm, std::function<void()> cancel,
                           bool single) {
	setContent(text);
	showCancel(!single);
	_confirm.function = std::move(confirm);
	_cancel.function = std::move(cancel);
}

void LayerMessageBox::showCancel(bool shown) {
	_root->ui<Button>("Panel_Button>Button_Cancel").visible = shown;
	const float middle = _root->ui<Layout>("Panel_Button").size().width / 2;
	_root->ui<Button>("Panel_Button>Button_Confirm").pos.x = shown ? _confirmX : middle;
}

void LayerMessageBox::answer(Answer chosen) {
	if (!goOut()) return;
	_confirm = _cancel = {};  // before the call, which may fill in the next question
	if (chosen.selector) chosen.selector();
	if (chosen.function) chosen.function();
}
