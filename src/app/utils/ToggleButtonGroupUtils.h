// A row of buttons of which one is chosen: a screen's tabs.
#pragma once

#include <vector>

#include "engine/Engine.h"

class ToggleButtonGroupUtils {
public:
	void addToggleButton(Button* button) {
		if (button) _buttons.push_back(button);
	}
	void setSelect(const Button* chosen) {
		for (Button* button : _buttons) button->look(button == chosen ? Button::highlighted : Button::normal);
	}

private:
	std::vector<Ptr<Button>> _buttons;
};
