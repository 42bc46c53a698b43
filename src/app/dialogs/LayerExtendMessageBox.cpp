#include "app/dialogs/LayerExtendMessageBox.h"

#include <utility>

#include "app/Global.h"
#include "player/DataPlayer.h"

void LayerExtendMessageBox::onEnter() {
	DialogBox::onEnter();
	_hold.take();  // in a fight
	_root = addLayout("UI_MessageConfirm_3.json", 1000);
	_panel = &_root->ui<Layout>("Panel_Confirm_1");
	_panel->visible = false;
	_panel->ui<Button>("Panel_Button>Button_Confirm").onClick([this] {
		if (g->_dataPlayer->getDiamondData() < _cost) closeNextTime();
		answer(_confirm);
	});
	for (const char* button : {"Panel_Button>Button_Cancel", "Panel_Button>Button_Close"})
		_panel->ui<Button>(button).onClick([this] { answer(_cancel); });
}

void LayerExtendMessageBox::onExit() {
	DialogBox::onExit();
	if (const auto cancel = std::exchange(_cancel, {})) cancel();
}

void LayerExtendMessageBox::Init(int cost, const std::string& text, std::function<void()> confirm,
                                 std::function<void()> cancel) {
	_cost = cost;
	_panel->ui<TextBox>("Panel_Button>Label_BuyValue").set(format("%d", {cost}));
	_panel->ui<TextBox>("Label_Confirm").set(text);
	_panel->visible = true;
	comeIn();
	_confirm = std::move(confirm);
	_cancel = std::move(cancel);
}

void LayerExtendMessageBox::answer(std::function<void()> chosen) {
	if (!goOut()) return;
	_panel->visible = false;
	_cost = 0;
	_confirm = _cancel = {};  // before the call, which may fill in the next question
	if (chosen) chosen();
}
