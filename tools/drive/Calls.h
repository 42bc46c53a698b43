// What a script can call by name, past the buttons that lead there: `do equip 6`. A new call is a function, whose
// parameters are the values that it takes, and a line in the table.
#pragma once

#include "Words.h"

// Throws a std::runtime_error for a name that isn't listed, and for other values than the call takes.
void callByName(const std::string& name, const Words& values);
