// The red mark that counts what waits behind a button.
#pragma once

#include "engine/Engine.h"

// Hidden without anything; more than one digit is "!".
inline void showBadge(Image& badge, int count) {
	badge.visible = count >= 1;
	badge.ui<TextBox>("Label_Value").set(count < 10 ? std::to_string(count) : "!");
}
