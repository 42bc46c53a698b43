// A message with one button. The login shows it also by itself, for an account that may not play: then it ends the
// game.
#pragma once

#include <string>

#include "app/dialogs/DialogBox.h"

class LayerMessageBoxSingle : public ScreenOf<LayerMessageBoxSingle, TypeLayerMessageBoxSingle, DialogBox> {
public:
	LayerMessageBoxSingle() : ScreenOf("MessageConfirm2_Show", "MessageConfirm2_Hide") {}
	// Above everything, and its buttons end the game: for what no player can mend.
	static void endGameWith(const std::string& text);

	void onEnter() override;
	void setContent(const std::string& text);

	bool endsGame = false;  // either button ends the application

private:
	void press();
};
