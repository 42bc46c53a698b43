// Finds what a script names: 18/Panel_Bottom>Button_Task, 44/ListView_1[2]>Button_Ok, 50/Pages[0][2] (the third row
// of a page), or a name alone where one fits.
#pragma once

#include <string>

#include "engine/Engine.h"

// Throws a std::runtime_error that says what was found instead.
Node* findWidget(const std::string& name);
Vec2 middleOf(const Node&);  // in the window
std::string describe(const Node*);
