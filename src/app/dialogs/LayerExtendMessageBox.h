// Asks whether to spend diamonds, and shows how many. To close it in any other way, such as by the back key, is to cancel.
#pragma once

#include <functional>
#include <string>

#include "app/dialogs/DialogBox.h"
#include "app/scenes/SceneFight.h"

class LayerExtendMessageBox : public ScreenOf<LayerExtendMessageBox, TypeLayerExtendMessageBox, DialogBox> {
public:
	LayerExtendMessageBox() : ScreenOf("Confirm_1_Show", "Confirm_1_Hide") {}
	void onEnter() override;
	void onExit() override;

	// Fills and shows it; it is empty before. Confirm runs its function even when the diamonds don't suffice: the server
	// decides, and its refusal leads to the shop.
	void Init(int cost, const std::string& text, std::function<void()> confirm, std::function<void()> cancel);

private:
	void answer(std::function<void()>);

	Layout* _panel = nullptr;
	int _cost = 0;
	std::function<void()> _confirm, _cancel;
	Hold _hold;
};
