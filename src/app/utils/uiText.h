// Texts of screens: the player's language for a fresh layout, and new texts in the game's sizes.
#pragma once

#include <string>
#include <vector>

#include "engine/Engine.h"

// Puts the texts of the player's language into a layout: the tags of its texts, fields and buttons are string ids.
// Once for each loaded layout, since screens use the tags for their own numbers afterwards.
void uiGlobalReplace(Node* root);

void uiGlobalTextOutline(Node* root, const std::string& name, RGBA, int width);  // of the text of that name

// In a colour that tells something. Blue, purple and red can't be read on the game's dark panels: they bring a ground.
void colourText(TextBox&, RGBA);
void showMet(TextBox&, bool met);  // white, or red: something is missing

// Into a place for one line: of what is too long, such as the names of others, the end gives way to "...".
void setInLine(TextBox&, const std::string& text);

// All pieces between separators, empty ones too, with their blanks: "a, " gives "a" and " ".
std::vector<std::string> uiGlobalStringSplit(const std::string& text, const std::string& separator);

enum TypeFontSize : int { FontNormal = 0, FontLarge = 1, FontMiddle = 2, FontSmall = 3, FontTitle = 4 };

namespace TextUtils {
TextBox* createWithFont(const std::string& text, TypeFontSize);
}
namespace LabelUtils = TextUtils;
